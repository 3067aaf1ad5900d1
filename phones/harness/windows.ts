import type {System} from './device';
import type {View} from './views';

/** How long a page or picker of an iPhone takes to leave. */
const SLIDE = 400;

/** `below` is the window that this one lies over, 0 the screen. */
type Window = {view: View; below: number};

const isWindow = ({name}: View) => name === 'ModalHostView';

/** An iPhone's window that is on its way out: the app draws it until it hears that it has gone. */
const isLeaving = ({props}: View) => props.visible === false;

/** Whether a finger can reach what the window holds. */
export const isOpenWindow = (view: View) =>
  isWindow(view) && !isLeaving(view) && !view.props.isRefused;

/** Each window comes before those that lie over it. */
const windowsIn = (views: View[], below = 0): Window[] =>
  views.flatMap(view =>
    isWindow(view)
      ? [{view, below}, ...windowsIn(view.children, view.tag)]
      : windowsIn(view.children, below),
  );

/**
 * The windows that the app opens over its screens and over each other. An iPhone has one in each
 * place: it refuses the next without a word, and React Native asks again only after `visible` was off.
 * One that is to go while another lies over it, or still slides away, stays for good.
 */
export const createWindows = (system: System, send: (view: View, type: string) => void) => {
  const asked = new Map<number, {below: number; isRefused: boolean}>();
  let drawn: Window[] = [];
  let isBlocked = false;

  const isTaken = (place: number) =>
    system === 'ios' &&
    [...asked.values()].some(({below, isRefused}) => below === place && !isRefused);

  const open = ({view, below}: Window) => {
    const isRefused = isTaken(below);
    asked.set(view.tag, {below, isRefused});
    if (!isRefused) {
      send(view, 'topShow');
    }
  };

  /** Told whenever the app has drawn, in the order in which React Native tells an iPhone. */
  const report = (views: View[]) => {
    const before = drawn;
    drawn = windowsIn(views);
    const tags = new Set(drawn.map(({view}) => view.tag));
    const hidden = drawn.filter(({view}) => isLeaving(view) && asked.has(view.tag));
    const removed = before.filter(({view}) => !tags.has(view.tag) && asked.has(view.tag));
    const sliding: number[] = [];
    for (const {view} of [...hidden, ...removed.reverse()]) {
      isBlocked ||= isTaken(view.tag);
      if (view.props.animationType === 'none') {
        asked.delete(view.tag);
      } else {
        sliding.push(view.tag);
      }
    }
    for (const window of drawn) {
      const {view} = window;
      if (!isLeaving(view) && !asked.has(view.tag)) {
        open(window);
      }
      view.props.isRefused = asked.get(view.tag)?.isRefused;
    }
    for (const tag of sliding) {
      asked.delete(tag);
    }
    for (const {view} of hidden) {
      send(view, 'topDismiss');
    }
  };

  let lastForeign = 0;
  /**
   * The phone shows a page or picker of its own over all windows. Gives its end: it answers at once, and slides away
   * meanwhile.
   */
  const coverAll = () => {
    const isOpen = ({view: {tag}}: Window) => asked.get(tag)?.isRefused === false;
    const foreign = --lastForeign;
    asked.set(foreign, {below: drawn.findLast(isOpen)?.view.tag ?? 0, isRefused: false});
    return () => void setTimeout(() => asked.delete(foreign), SLIDE);
  };

  /** `isBlocked`: a window that nobody can close any more lies over everything. */
  return {report, coverAll, isBlocked: () => isBlocked};
};
