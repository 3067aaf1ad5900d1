import type {System} from './device';
import {findDeadlyDrawing} from './drawings';
import type {Engine} from './engine';
import {createKeyboard} from './keyboard';
import {type Frame, frameOf} from './layout';
import {createWindows, isOpenWindow} from './windows';

export type View = {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  /** What the app wants to have back with each event. */
  handle: unknown;
};

type Answer = (...numbers: number[]) => void;
type Props = View['props'];
type EventHandler = (handle: unknown, type: string, event: object) => void;

/** The phone's side of what the app draws: keeps the tree of views, measures, and reports events. */
export const createViews = (
  {global, enter, expose}: Engine,
  system: System,
  emit: (event: string, detail: object) => void,
  endApp: (error: Error) => void,
) => {
  const roots = new Map<number, View[]>();
  const reported = new Map<number, string>();
  let handler: EventHandler | undefined;

  const send = (view: View, type: string, event: object = {}) =>
    enter((...values) => handler?.(...(values as Parameters<EventHandler>)), view.handle, type, {
      ...event,
      target: view.tag,
    });

  const drawn = () => [...roots.values()].flat();
  /** What was drawn last covers the rest. */
  const top = () => [...roots.values()].at(-1) ?? [];
  const all = (views = drawn()): View[] => views.flatMap(view => [view, ...all(view.children)]);

  const touch = (view: View, type: 'topTouchStart' | 'topTouchEnd') => {
    const {x, y, width, height} = frameOf(view);
    const point = {
      identifier: 0,
      target: view.tag,
      pageX: x + width / 2,
      pageY: y + height / 2,
      locationX: width / 2,
      locationY: height / 2,
      timestamp: performance.now(),
    };
    const touches = type === 'topTouchStart' ? [point] : [];
    send(view, type, {...point, touches, targetTouches: touches, changedTouches: [point]});
  };

  const windows = createWindows(system, send);
  const keyboard = createKeyboard(system, emit, send);

  /** What a phone reports by itself about views that have just appeared or changed their size. */
  const reportLayout = () => {
    for (const view of all()) {
      const frame = frameOf(view);
      const text = Object.values(frame).join();
      if (view.props.onLayout && reported.get(view.tag) !== text) {
        send(view, 'topLayout', {layout: frame});
      }
      if (view.name.endsWith('_ExpoImage') && !reported.has(view.tag)) {
        // Nobody looks at pictures here: each counts as loaded.
        send(view, 'topLoad');
      }
      reported.set(view.tag, text);
    }
    windows.report(drawn());
    keyboard.report(all());
    const fault = findDeadlyDrawing(system, drawn());
    if (fault) {
      endApp(new Error(`The phone ended the app: ${fault}`));
    }
  };

  const clone = (view: View, changes: Partial<View>): View => ({...view, ...changes});
  const merged = (view: View, props?: Props) => ({...view.props, ...props});
  const answerFrame = (view: View, answer: Answer, pick: (frame: Frame) => number[]) =>
    answer(...pick(frameOf(view)));

  const measuring = {
    measure: (view: View, answer: Answer) =>
      answerFrame(view, answer, ({x, y, width, height}) => [0, 0, width, height, x, y]),
    measureInWindow: (view: View, answer: Answer) =>
      answerFrame(view, answer, ({x, y, width, height}) => [x, y, width, height]),
    measureLayout: (view: View, _ancestor: View, _fail: unknown, answer: Answer) =>
      answerFrame(view, answer, ({width, height}) => [0, 0, width, height]),
    getBoundingClientRect: (view: View) => {
      const {x, y, width, height} = frameOf(view);
      return [x, y, width, height];
    },
    compareDocumentPosition: () => 0,
    setNativeProps: (view: View, props: Props) => {
      view.props = merged(view, props);
      setTimeout(reportLayout, 0);
    },
  };

  const manager = {
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_IdleEventPriority: 536870912,
    unstable_getCurrentEventPriority: () => 16,
    createNode: (
      tag: number,
      name: string,
      _root: number,
      props: Props,
      handle: unknown,
    ): View => ({
      tag,
      name,
      props: {...props},
      children: [],
      handle,
    }),
    cloneNode: (view: View) => clone(view, {children: [...view.children]}),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) =>
      clone(view, {children: [...children]}),
    cloneNodeWithNewProps: (view: View, props: Props) =>
      clone(view, {props: merged(view, props), children: [...view.children]}),
    cloneNodeWithNewChildrenAndProps: (view: View, first: View[] | Props, second?: Props) =>
      Array.isArray(first)
        ? clone(view, {props: merged(view, second), children: [...first]})
        : clone(view, {props: merged(view, first), children: []}),
    appendChild: (parent: View, child: View) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: () => [] as View[],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot: (root: number, set: View[]) => {
      if (set.length > 0) {
        roots.set(root, set);
      } else {
        roots.delete(root);
      }
      setTimeout(reportLayout, 0);
    },
    registerEventHandler: (wanted: EventHandler) => {
      handler = wanted;
    },
    findShadowNodeByTag_DEPRECATED: (tag: number) => all().find(view => view.tag === tag) ?? null,
    findNodeAtPoint: (_view: View, _x: number, _y: number, answer: (found: null) => void) =>
      answer(null),
    dispatchCommand: keyboard.command,
    sendAccessibilityEvent: () => undefined,
    setIsJSResponder: () => undefined,
    configureNextLayoutAnimation: () => undefined,
    ...measuring,
  };

  const dom = {
    ...measuring,
    getTagName: ({name}: View) => `RN:${name}`,
    isConnected: (view: View) => all().some(({tag}) => tag === view.tag),
    getChildNodes: ({children}: View) => children.map(({handle}) => handle),
    getParentNode: (view: View) =>
      all().find(({children}) => children.some(({tag}) => tag === view.tag))?.handle ?? null,
    linkRootNode: () => null,
  };

  // Views go back and forth as they are: only their results need to be the app's own.
  global.nativeFabricUIManager = manager;
  const find = (name: string, isWanted = (_props: Props) => true) =>
    all().findLast(view => view.name === name && isWanted(view.props));
  /** What a finger can reach: nothing below the uppermost window. */
  const inReach = () =>
    windows.isBlocked() ? [] : (all(top()).findLast(isOpenWindow)?.children ?? top());
  const {coverAll} = windows;
  return {top, all, inReach, find, send, touch, type: keyboard.type, coverAll, dom: expose(dom)};
};

export type Views = ReturnType<typeof createViews>;
