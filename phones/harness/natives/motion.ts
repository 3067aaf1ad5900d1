import type {Engine} from '../engine';
import type {NativeLibrary} from '../host';

type Curve = {type: string; toValue?: number; frames?: number[]};
type End = (result: {finished: boolean; value: number; offset: number}) => void;

/** Animations are over as soon as they begin. */
export const motion: NativeLibrary = ({engine}) => {
  const animated = {
    startAnimatingNode: (_id: number, _node: number, {toValue = 0}: Curve, end: End) => {
      setTimeout(() => engine.enter(end as never, {finished: true, value: toValue, offset: 0}), 1);
    },
    // A way of its own for Android, which React Native leaves switched off.
    queueAndExecuteBatchedOperations: undefined,
    getValue: (_node: number, settle: (value: number) => void) => settle(0),
  };
  return {NativeAnimatedTurboModule: animated, NativeAnimatedModule: animated};
};

/** An object that has every function: each gives an empty object if it makes something. */
const willing = (known: Record<string, unknown>) =>
  new Proxy(known, {
    get: (_target, name) => {
      if (typeof name !== 'string' || name === 'then') {
        return undefined;
      }
      return name in known ? known[name] : () => (/^(create|make)/.test(name) ? {} : undefined);
    },
  });

/** The animation library runs on a thread of its own, which the app never sees: nothing moves there. */
export const installWorklets = ({global}: Engine) => {
  const isOff = () => false;
  global._WORKLET = false;
  global.__workletsModuleProxy = willing({getStaticFeatureFlag: isOff});
  global.__reanimatedModuleProxy = willing({
    getStaticFeatureFlag: isOff,
    registerEventHandler: () => 1,
  });
};
