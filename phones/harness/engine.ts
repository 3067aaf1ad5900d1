import {types} from 'node:util';
import vm from 'node:vm';

type Callback = (...values: unknown[]) => unknown;
type Class<Made = object> = new (...values: unknown[]) => Made;

/** What the engine's own side is made of: values from elsewhere are no objects or arrays to it. */
type EngineGlobal = Record<string, unknown> & {
  Object: Class<Record<string, unknown>>;
  Array: ArrayConstructor;
  Error: ErrorConstructor;
  Intl: object;
  Promise: PromiseConstructor;
  Uint8Array: Class<Uint8Array>;
  ErrorUtils?: {reportFatalError(error: unknown): void};
};

type RejectionTracker = {onUnhandled?: (id: number, reason: unknown) => void};

const FRAME = 16;

/** What Node knows of languages and Hermes doesn't: what needs it must fail here too. */
const UNKNOWN_TO_HERMES = [
  'DisplayNames',
  'DurationFormat',
  'ListFormat',
  'Locale',
  'PluralRules',
  'RelativeTimeFormat',
  'Segmenter',
];

/**
 * The JavaScript engine of one running app: an empty global object with what Hermes itself brings.
 * Everything else comes from native modules. `onError` hears of what nobody caught. While `areTimersHeld`,
 * none rings; what is due then rings afterwards.
 */
export const createEngine = (
  onError: (error: unknown) => void,
  areTimersHeld: () => boolean = () => false,
) => {
  // The types of Node 20 don't know it yet. Without it each look at a global is slow.
  const {DONT_CONTEXTIFY} = vm.constants as unknown as {DONT_CONTEXTIFY: vm.Context};
  const global = vm.createContext(DONT_CONTEXTIFY) as unknown as EngineGlobal;
  for (const name of UNKNOWN_TO_HERMES) {
    Reflect.deleteProperty(global.Intl, name);
  }
  // Of the methods that copy a list, it lacks this one.
  Reflect.deleteProperty(global.Array.prototype, 'toSorted');
  let isRunning = true;

  /** Runs a part of the app, if it still runs. What it throws ends up where a phone brings it. */
  const enter = (part: Callback, ...values: unknown[]) => {
    if (!isRunning) {
      return undefined;
    }
    try {
      return part(...values.map(toApp));
    } catch (error) {
      onError(error);
      global.ErrorUtils?.reportFatalError(error);
      return undefined;
    }
  };

  /** Values become the engine's own on their way over, as they do from Kotlin and Swift. */
  const toApp = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null || value instanceof global.Object) {
      return value;
    }
    if (types.isPromise(value)) {
      return new global.Promise((resolve, reject) => {
        value.then(
          result => isRunning && resolve(toApp(result)),
          error => isRunning && reject(toApp(error)),
        );
      });
    }
    if (types.isNativeError(value)) {
      return Object.assign(new global.Error(value.message), value);
    }
    if (types.isUint8Array(value)) {
      return new global.Uint8Array(value);
    }
    if (types.isArrayBuffer(value)) {
      return new global.Uint8Array(new Uint8Array(value)).buffer;
    }
    if (Array.isArray(value)) {
      return global.Array.from(value, toApp);
    }
    if (Object.getPrototypeOf(value) === Object.prototype) {
      const copy = new global.Object();
      for (const [key, member] of Object.entries(value)) {
        copy[key] = toApp(member);
      }
      return copy;
    }
    return value;
  };

  /** What a native function gives or throws reaches the app, unless it has ended. */
  const wrapped = (native: Callback) =>
    function (this: unknown, ...values: unknown[]) {
      if (!isRunning) {
        return new Promise(() => undefined);
      }
      try {
        return toApp(native.apply(this, values));
      } catch (error) {
        throw toApp(error);
      }
    };

  const isClass = (value: Callback) => /^class\b/.test(Function.prototype.toString.call(value));

  const wrappedClasses = new Set<object>();

  /** A class whose instances live on both sides: the app calls its methods, or extends it. */
  const wrapClass = (native: Callback) => {
    for (
      let {prototype} = native;
      isClass(prototype.constructor) && !wrappedClasses.has(prototype);
      prototype = Object.getPrototypeOf(prototype)
    ) {
      wrappedClasses.add(prototype);
      const members = Object.getOwnPropertyDescriptors(prototype);
      for (const [name, {get, value, ...rest}] of Object.entries(members)) {
        if (get) {
          Object.defineProperty(prototype, name, {...rest, get: wrapped(get)});
        } else if (name !== 'constructor') {
          Object.defineProperty(prototype, name, {...rest, value: wrapped(value)});
        }
      }
    }
    return native;
  };

  /** A native module as the app sees it. */
  const expose = (module: object) => {
    const exposed = new global.Object();
    for (const [name, member] of Object.entries(module)) {
      if (typeof member === 'function') {
        exposed[name] = isClass(member) ? wrapClass(member) : wrapped(member);
      } else {
        exposed[name] = toApp(member);
      }
    }
    return exposed;
  };

  const timers = new Map<number, NodeJS.Timeout>();
  let lastTimer = 0;
  const startTimer =
    (isRepeated: boolean) =>
    (part: Callback, delay?: number, ...values: []) => {
      const id = ++lastTimer;
      const ring = () => {
        if (areTimersHeld()) {
          if (!isRepeated) {
            timers.set(id, setTimeout(ring, FRAME));
          }
          return;
        }
        if (!isRepeated) {
          timers.delete(id);
        }
        enter(part, ...values);
      };
      timers.set(id, (isRepeated ? setInterval : setTimeout)(ring, delay));
      return id;
    };
  const stopTimer = (id: number) => {
    clearTimeout(timers.get(id));
    timers.delete(id);
  };

  let tracker: RejectionTracker = {};
  const hearRejection = (reason: unknown, promise: unknown) => {
    if (isRunning && promise instanceof global.Promise) {
      onError(reason);
      tracker.onUnhandled?.(0, reason);
    }
  };
  process.on('unhandledRejection', hearRejection);

  Object.assign(global, {
    setTimeout: startTimer(false),
    setInterval: startTimer(true),
    clearTimeout: stopTimer,
    clearInterval: stopTimer,
    requestAnimationFrame: (part: Callback) => startTimer(false)(() => part(Date.now()), FRAME),
    cancelAnimationFrame: stopTimer,
    TextEncoder,
    atob,
    btoa,
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker: (wanted: RejectionTracker) => {
        tracker = wanted;
      },
    },
  });

  return {
    global,
    enter,
    toApp,
    expose,
    run: (script: vm.Script) => enter(() => script.runInContext(global as vm.Context)),
    /** The phone ends the app: nothing of it runs any more, whatever it waits for. */
    stop: () => {
      isRunning = false;
      for (const timer of timers.values()) {
        clearTimeout(timer);
      }
      process.off('unhandledRejection', hearRejection);
    },
  };
};

export type Engine = ReturnType<typeof createEngine>;
