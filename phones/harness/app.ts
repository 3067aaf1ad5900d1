import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import vm from 'node:vm';
import type {Device, System} from './device';
import {createEngine} from './engine';
import {createFinger} from './finger';
import type {Host} from './host';
import {type Callable, createModules} from './modules';
import {createNatives} from './natives';
import {installWorklets} from './natives/motion';
import {createScheduler} from './scheduler';
import {createViews} from './views';

const bundles = new Map<System, vm.Script>();

/** The app's script, as `npm run phones` has built it. */
export const bundlePath = (system: System) => {
  const folder = join('build/phones/_expo/static/js', system);
  const name = readdirSync(folder).find(file => file.endsWith('.js'));
  return join(folder, name ?? '');
};

/** Reading it takes a while, so it happens once. */
const bundleFor = (system: System) => {
  const script =
    bundles.get(system) ??
    new vm.Script(readFileSync(bundlePath(system), 'utf8'), {filename: `${system}.js`});
  bundles.set(system, script);
  return script;
};

const levels = ['debug', 'info', 'warn', 'error'];

/** One run of the app, from the press on its icon until the phone ends it. */
export const startApp = (device: Device, log: (line: string) => void) => {
  const uncaught: unknown[] = [];
  const engine = createEngine(
    error => uncaught.push(error),
    () => device.system === 'android' && device.state !== 'active' && device.tasks.size === 0,
  );
  const {global, enter, expose} = engine;

  /** What the phone can call in the app, by name. */
  const callable = new Map<string, () => Callable>();
  const callApp = (name: string, method: string, ...values: unknown[]) =>
    enter(
      (...own) =>
        callable
          .get(name)?.()
          [method](...own),
      ...values,
    );

  const emit = (event: string, detail?: unknown) =>
    callApp('RCTDeviceEventEmitter', 'emit', event, detail);

  const views = createViews(engine, device.system, emit, error => uncaught.push(error));
  const finger = createFinger(views);
  const {scheduler, isDrawing} = createScheduler(engine);
  const modules = createModules(engine, log);
  const host: Host = {
    device,
    engine,
    log,
    coverAll: views.coverAll,
    emit,
    emitFrom: (name, event, ...details) =>
      enter((...own) => modules.expoModule(name)?.emit(event, ...own), ...details),
  };
  modules.add(createNatives(host));
  modules.add({NativeDOMCxx: views.dom, RNGestureHandlerModule: finger.native});
  installWorklets(engine);

  // What React Native's own C++ puts there before it runs the script.
  Object.assign(global, {
    window: global,
    global,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: (text: string, level: number) => log(`${levels[level]}: ${text}`),
    nativeRuntimeScheduler: scheduler,
    RN$Bridgeless: true,
    RN$isRuntimeReady: true,
    RN$registerCallableModule: (name: string, make: () => Callable) => callable.set(name, make),
    RN$registerExceptionListener: () => undefined,
    RN$handleException: (error: unknown) => uncaught.push(error) > 0,
    RN$LegacyInterop_UIManager_getConstants: () =>
      expose({
        genericBubblingEventTypes: {},
        genericDirectEventTypes: {},
        // An iPhone tells of the older libraries' views here, Android when one is asked for.
        ...(device.system === 'ios' && {RTCVideoView: {}}),
      }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => new global.Object(),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => new global.Object(),
  });

  engine.run(bundleFor(device.system));

  let lastRoot = 0;
  /** Draws one of the app's components over what it shows already. Returns its end. */
  const draw = (component: string, initialProps: object = {}) => {
    const rootTag = lastRoot * 10 + 1;
    lastRoot += 1;
    callApp('AppRegistry', 'runApplication', component, {rootTag, initialProps, fabric: true}, 0);
    return () => enter(global.RN$stopSurface as Callable[string], rootTag);
  };
  let endScreens: (() => void) | undefined;
  /** Its screens, which may have been there before. */
  const open = () => {
    endScreens ??= draw('main');
  };
  /** The script runs on without them, and may draw them anew. */
  const close = () => {
    endScreens?.();
    endScreens = undefined;
  };
  return {
    ...host,
    callApp,
    draw,
    open,
    close,
    isOpen: () => Boolean(endScreens),
    views,
    finger,
    isDrawing,
    uncaught,
    stop: engine.stop,
  };
};

export type App = ReturnType<typeof startApp>;
