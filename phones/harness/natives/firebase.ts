import type {NativeLibrary} from '../host';

/** Crash reports go to the log; the remote configuration comes from the local service. */
export const firebase: NativeLibrary = ({device, log}) => {
  let values: Record<string, {value: string; source: string}> = {};
  const answer = (result: unknown) => ({
    result,
    constants: {values, lastFetchTime: 0, lastFetchStatus: 'success'},
  });
  const load = async () => {
    if (!device.isConnected) {
      throw Object.assign(new Error('fetch failed'), {code: 'failure'});
    }
    const remote = await fetch(`${device.serviceAddress}/control/remote-config?client=phone`);
    values = Object.fromEntries(
      Object.entries(await remote.json()).map(([key, value]) => [
        key,
        {value: String(value), source: 'remote'},
      ]),
    );
    return answer(true);
  };
  const nothing = async () => undefined;
  return {
    NativeRNFBTurboApp: {
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [
          {
            appConfig: {name: '[DEFAULT]', automaticDataCollectionEnabled: true},
            options: {apiKey: 'x', appId: 'x', projectId: 'x'},
          },
        ],
        FIREBASE_RAW_JSON: '{}',
      }),
      eventsNotifyReady: () => undefined,
      eventsAddListener: () => undefined,
      eventsRemoveListener: () => undefined,
      addListener: () => undefined,
      removeListeners: () => undefined,
    },
    NativeRNFBTurboUtils: {},
    NativeRNFBTurboAnalytics: {setAnalyticsCollectionEnabled: nothing},
    NativeRNFBTurboCrashlytics: {
      getConstants: () => ({isCrashlyticsCollectionEnabled: true}),
      log: (text: string) => log(text),
      recordErrorPromise: async ({message}: {message: string}) => log(`error: ${message}`),
      recordError: ({message}: {message: string}) => log(`error: ${message}`),
      setUserId: nothing,
      setAttributes: nothing,
    },
    NativeRNFBTurboConfig: {
      setConfigSettings: async () => answer(null),
      setDefaults: async () => answer(null),
      ensureInitialized: async () => answer(null),
      fetch: load,
      activate: async () => answer(true),
      fetchAndActivate: load,
    },
  };
};
