import {randomUUID} from 'node:crypto';
import type {Engine} from '../engine';

type Listener = (...details: unknown[]) => void;

/** What Expo's modules are made of, as their own runtime installs it before the app starts. */
export const installExpo = ({global, expose}: Engine) => {
  // Plain functions: the app and the modules both build on them, and nothing in them is wrapped.
  function EventEmitter(this: unknown) {}
  const listenersOf = (emitter: Record<string, unknown>, event: string) => {
    const key = `listeners:${event}`;
    if (!Object.hasOwn(emitter, key)) {
      Object.defineProperty(emitter, key, {value: new Set<Listener>()});
    }
    return emitter[key] as Set<Listener>;
  };
  Object.assign(EventEmitter.prototype, {
    addListener(event: string, listener: Listener) {
      const listeners = listenersOf(this, event);
      listeners.add(listener);
      return {remove: () => listeners.delete(listener)};
    },
    removeListener(event: string, listener: Listener) {
      listenersOf(this, event).delete(listener);
    },
    removeAllListeners(event: string) {
      listenersOf(this, event).clear();
    },
    emit(event: string, ...details: unknown[]) {
      for (const listener of [...listenersOf(this, event)]) {
        listener.apply(this, details);
      }
    },
    listenerCount(event: string) {
      return listenersOf(this, event).size;
    },
    /** Whoever calls it afterwards fails. */
    release(this: object) {
      Object.setPrototypeOf(this, released);
    },
  });
  const released = new Proxy(EventEmitter.prototype, {
    get: (members, name) => {
      if (typeof name === 'string' && name !== 'then' && !(name in members)) {
        throw new global.Error('Cannot use shared object that was already released');
      }
      return members[name];
    },
  });

  function inheriting() {
    function Inheriting(this: unknown) {}
    Inheriting.prototype = Object.create(EventEmitter.prototype);
    return Inheriting;
  }
  const viewConfig = {
    validAttributes: {source: true, contentFit: true},
    directEventTypes: {
      topBarcodeScanned: {registrationName: 'onBarcodeScanned'},
      topLoad: {registrationName: 'onLoad'},
    },
  };
  global.expo = Object.assign(new global.Object(), {
    EventEmitter,
    SharedObject: inheriting(),
    SharedRef: inheriting(),
    NativeModule: inheriting(),
    modules: {},
    uuidv4: randomUUID,
    getViewConfig: () => expose(viewConfig),
  });

  /** A module that can also report events. */
  return (module: object) => {
    const exposed = Object.create(EventEmitter.prototype);
    return Object.assign(exposed, expose(module));
  };
};
