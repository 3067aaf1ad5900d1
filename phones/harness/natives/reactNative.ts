import type {NativeLibrary} from '../host';
import {phoneWindow} from '../layout';

const version = {major: 0, minor: 88, patch: 2, prerelease: null};

const metrics = {...phoneWindow, scale: 3, fontScale: 1};
const pixels = {width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480};

type Settle = (answer: unknown) => void;

/** React Native's own modules. What isn't named here does nothing, as far as the app can tell. */
export const reactNative: NativeLibrary = ({device, engine, emit, log}) => {
  const isAndroid = device.system === 'android';
  return {
    PlatformConstants: {
      getConstants: () =>
        isAndroid
          ? {reactNativeVersion: version, Version: device.version, Release: '16', uiMode: 'normal'}
          : {
              reactNativeVersion: version,
              osVersion: '26.0',
              systemName: 'iOS',
              interfaceIdiom: 'phone',
            },
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: {
          window: metrics,
          screen: metrics,
          ...(isAndroid && {windowPhysicalPixels: pixels, screenPhysicalPixels: pixels}),
        },
        isEdgeToEdge: isAndroid,
      }),
    },
    SourceCode: {getConstants: () => ({scriptURL: 'file:///app/main.jsbundle'})},
    StatusBarManager: {
      getConstants: () => ({HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0}),
      getHeight: (settle: Settle) => settle({height: 24}),
    },
    I18nManager: {
      getConstants: () => ({
        isRTL: false,
        doLeftAndRightSwapInRTL: true,
        localeIdentifier: 'en_US',
      }),
    },
    ImageLoader: {getSize: async () => (isAndroid ? {width: 40, height: 30} : [40, 30])},
    Appearance: {getColorScheme: () => 'light'},
    AccessibilityInfo: {},
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: {
      queueMicrotask: (job: () => void) =>
        void engine.global.Promise.resolve().then(() => engine.enter(job)),
    },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (job: (deadline: object) => void) =>
        setTimeout(() => engine.enter(() => job({didTimeout: false, timeRemaining: () => 40})), 1),
      cancelIdleCallback: (timer: NodeJS.Timeout) => clearTimeout(timer),
    },
    NativePerformanceCxx: {now: () => performance.now(), timeOrigin: () => performance.timeOrigin},
    ExceptionsManager: {
      reportException: ({message}: {message: string}) => log(`exception: ${message}`),
    },
    AppState: {
      getConstants: () => ({initialAppState: device.state}),
      getCurrentAppState: (settle: Settle) => settle({app_state: device.state}),
    },
    BlobModule: {getConstants: () => ({BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs'})},
    Clipboard: {
      getString: async () => device.copied,
      setString: (text: string) => {
        device.copied = text;
      },
    },
    ShareModule: {
      share: async ({message}: {message: string}) => {
        device.shared.push(message);
        return {action: 'sharedAction'};
      },
    },
    ActionSheetManager: {
      showShareActionSheetWithOptions: (
        {url}: {url: string},
        _fail: Settle,
        settle: (isDone: boolean) => void,
      ) => {
        device.shared.push(url);
        settle(true);
      },
    },
    SettingsManager: {getConstants: () => ({settings: {}})},
    DeviceEventManager: {invokeDefaultBackPressHandler: () => emit('appLeft')},
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: {
          insets: {top: 24, right: 0, bottom: 48, left: 0},
          frame: {x: 0, y: 0, ...phoneWindow},
        },
      }),
    },
  };
};
