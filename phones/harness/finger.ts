import type {NativeModule} from './host';
import type {View, Views} from './views';

type Point = [x: number, y: number];
type Handler = {name: string; isEnabled: boolean};

const state = {undetermined: 0, began: 2, active: 4, end: 5};

/**
 * The phone's half of the gesture library, for a finger that is drawn over the screen. Sizes are
 * guessed here, so it always meets the view in front that waits for one.
 */
export const createFinger = ({all, send}: Views) => {
  const handlers = new Map<number, Handler>();

  const native: NativeModule = {
    createGestureHandler: (name: string, tag: number) =>
      void handlers.set(tag, {name, isEnabled: true}),
    setGestureHandlerConfig: (tag: number, {enabled = true}: {enabled?: boolean}) => {
      const handler = handlers.get(tag);
      if (handler) {
        handler.isEnabled = enabled;
      }
    },
    dropGestureHandler: (tag: number) => void handlers.delete(tag),
  };

  const panOf = ({name, props}: View) =>
    name === 'RNGestureHandlerDetector'
      ? (props.handlerTags as number[]).find(tag => {
          const handler = handlers.get(tag);
          return handler?.name === 'PanGestureHandler' && handler.isEnabled;
        })
      : undefined;

  const drag = (points: Point[]) => {
    const view = all().findLast(one => panOf(one) !== undefined);
    if (!view) {
      throw new Error('Nothing here follows a finger.');
    }
    const handlerTag = panOf(view);
    const [start] = points;
    const dataAt = ([x, y]: Point) => ({
      x,
      y,
      absoluteX: x,
      absoluteY: y,
      translationX: x - start[0],
      translationY: y - start[1],
      numberOfPointers: 1,
    });
    const change = (oldState: number, next: number, point: Point) =>
      send(view, 'topGestureHandlerStateChange', {
        handlerTag,
        oldState,
        state: next,
        handlerData: dataAt(point),
      });

    change(state.undetermined, state.began, start);
    for (const [index, point] of points.slice(1).entries()) {
      if (index === 0) {
        change(state.began, state.active, point);
      }
      send(view, 'topGestureHandlerEvent', {
        handlerTag,
        state: state.active,
        handlerData: dataAt(point),
      });
    }
    change(state.active, state.end, points.at(-1) ?? start);
  };

  return {native, drag};
};
