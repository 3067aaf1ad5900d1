import type {System} from './device';
import type {View} from './views';

const isWindow = ({name}: View) => name === 'ModalHostView';

/** An iPhone's window that is on its way out: the app draws it until it hears that it has gone. */
const isLeaving = ({props}: View) => props.visible === false;

/** Whether a finger can reach what the window holds. */
export const isOpenWindow = (view: View) =>
  isWindow(view) && !isLeaving(view) && !view.props.isRefused;

/**
 * The windows that the app opens over its screens and over each other. An iPhone has one in each
 * place: it refuses the next without a word, and React Native asks again only after `visible` was off.
 */
export const createWindows = (system: System, send: (view: View, type: string) => void) => {
  /** `below` is the window that this one lies over, 0 the screen. */
  const asked = new Map<number, {below: number; isRefused: boolean}>();

  const open = (view: View, below: number) => {
    const isTaken = [...asked.values()].some(one => one.below === below && !one.isRefused);
    const isRefused = system === 'ios' && isTaken;
    asked.set(view.tag, {below, isRefused});
    if (!isRefused) {
      send(view, 'topShow');
    }
  };
  const close = (view: View) => {
    if (asked.delete(view.tag)) {
      send(view, 'topDismiss');
    }
  };

  const report = (views: View[], below: number) => {
    for (const view of views) {
      if (!isWindow(view)) {
        report(view.children, below);
        continue;
      }
      if (isLeaving(view)) {
        close(view);
      } else if (!asked.has(view.tag)) {
        open(view, below);
      }
      view.props.isRefused = asked.get(view.tag)?.isRefused;
      report(view.children, view.tag);
    }
  };

  /** Told whenever the app has drawn: the views on the screen, and the tags of all that there are. */
  return (views: View[], tags: Set<number>) => {
    for (const tag of asked.keys()) {
      if (!tags.has(tag)) {
        asked.delete(tag);
      }
    }
    report(views, 0);
  };
};
