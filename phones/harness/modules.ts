import type {Engine} from './engine';
import type {NativeModule} from './host';
import {installExpo} from './natives/expo';

type Members = Record<string, unknown>;
export type Callable = Record<string, (...values: unknown[]) => void>;

/** What only a developer's build has, and what React Native finds as one of Expo's modules. */
const isAbsent = (name: string) =>
  /^(NativeModulesProxy|NativeUnimoduleProxy|RNSModule|LogBox|Reanimated|Worklets)|Dev[A-Z]/.test(
    name,
  ) || /^Expo(Updates|Go|Observe|AppMetrics|ModulesCore)$/.test(name);

/** What isn't known is made when the app first asks for it. */
const willing = (known: Members, make: (member: string) => unknown) =>
  new Proxy(known, {
    get: (_known, member) => {
      if (typeof member === 'string' && member !== 'then' && !(member in known)) {
        known[member] = make(member);
      }
      return known[member as string];
    },
  });

/**
 * Finds the native modules for the app, by both of the ways on which it asks. Most of what an app
 * tells its phone has no answer: that needs no stand-in. Where one is missed, the log says so.
 */
export const createModules = (engine: Engine, log: (line: string) => void) => {
  const {global, expose} = engine;
  const asExpoModule = installExpo(engine);
  const natives: Record<string, NativeModule> = {};
  const made = new Map<string, unknown>();

  const once = (name: string, make: (native: NativeModule) => unknown) => {
    if (!made.has(name)) {
      made.set(name, isAbsent(name) ? null : make(natives[name] ?? {}));
    }
    return made.get(name);
  };

  const reactModule = (name: string) =>
    name.startsWith('Expo')
      ? null
      : once(name, native =>
          willing(expose(native), member =>
            member === 'getConstants' ? () => new global.Object() : () => undefined,
          ),
        );

  const expoModule = (name: string) =>
    once(name, native =>
      willing(asExpoModule(native), member => {
        const {SharedObject} = global.expo as {SharedObject: new () => object};
        const isClass = /^[A-Z]/.test(member);
        return isClass
          ? class extends SharedObject {}
          : () => log(`warn: ${name}.${member} has no stand-in`);
      }),
    ) as Callable | null;

  Object.assign(global.expo as object, {
    modules: new Proxy({}, {get: (_target, name) => expoModule(String(name))}),
  });
  Object.assign(global, {
    __turboModuleProxy: reactModule,
    nativeModuleProxy: new Proxy({}, {get: (_target, name) => reactModule(String(name))}),
  });
  return {
    add: (more: Record<string, NativeModule>) => void Object.assign(natives, more),
    expoModule,
  };
};
