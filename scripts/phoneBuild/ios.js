const {
  withAppDelegate,
  withDangerousMod,
  withInfoPlist,
  withPlugins,
  withPodfile,
} = require('expo/config-plugins');
const {neededSetting} = require('./neededSetting');

const START = [
  'FirebaseApp.configure()',
  // Else the service's answers stay on the disk, also after a sign-out.
  'URLCache.shared.memoryCapacity = 0',
  'URLCache.shared.diskCapacity = 0',
];

/** Firebase's own plugin, before version 27, finds its place only in apps without scenes. */
const withStart = config =>
  withAppDelegate(config, changed => {
    const {modResults} = changed;
    const place = /^( *)return super\.application\(application, didFinishLaunching/m;
    if (!modResults.contents.includes(START[0])) {
      const lines = START.map(line => `$1${line}\n`).join('');
      modResults.contents = modResults.contents.replace(place, `${lines}$&`);
    }
    return changed;
  });

/**
 * Only a screen starts the script, and a silent push wakes an app without one. Harmless when it runs already.
 * Finished builds have no developers' menu: `default()` gives nothing there, and Swift would end the app.
 */
const START_FOR_PUSH = `
  public override func application(
    _ application: UIApplication,
    didReceiveRemoteNotification userInfo: [AnyHashable: Any],
    fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
  ) {
    if let factory = reactNativeFactory {
      factory.rootViewFactory.initializeReactHost(
        launchOptions: nil,
        bundleConfiguration: factory.bundleConfiguration,
        devMenuConfiguration: RCTDevMenuConfiguration.default() ?? RCTDevMenuConfiguration()
      )
    }
    super.application(
      application, didReceiveRemoteNotification: userInfo, fetchCompletionHandler: completionHandler)
  }
`;

/**
 * Whoever has taken a photo puts the phone away. An iPhone then stops the app within seconds, and its upload
 * with it. On request it grants about half a minute to finish.
 */
const TIME_TO_FINISH = `
#if os(iOS)
  private var timeToFinish = UIBackgroundTaskIdentifier.invalid

  public override func applicationDidEnterBackground(_ application: UIApplication) {
    timeToFinish = application.beginBackgroundTask {
      application.endBackgroundTask(self.timeToFinish)
    }
    super.applicationDidEnterBackground(application)
  }

  public override func applicationWillEnterForeground(_ application: UIApplication) {
    application.endBackgroundTask(timeToFinish)
    super.applicationWillEnterForeground(application)
  }
#endif
`;

const withMethods = config =>
  withAppDelegate(config, changed => {
    const {modResults} = changed;
    for (const method of [START_FOR_PUSH, TIME_TO_FINISH]) {
      if (!modResults.contents.includes(method)) {
        modResults.contents = modResults.contents.replace(
          '}\n\nclass ReactNativeDelegate',
          `${method}$&`,
        );
      }
    }
    return changed;
  });

const NO_ADVERTISING = '$RNFirebaseAnalyticsWithoutAdIdSupport = true\n';

/** Who uses the app is nothing for advertisers; Apple asks about each app that could tell them. */
const withoutAdvertising = config =>
  withPodfile(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(NO_ADVERTISING)) {
      modResults.contents = `${NO_ADVERTISING}${modResults.contents}`;
    }
    return changed;
  });

const withInfo = config =>
  withInfoPlist(config, changed => {
    const {modResults} = changed;
    // Phones say "there is none" of every app to open that isn't named here.
    modResults.LSApplicationQueriesSchemes = ['maps', 'mailto', 'tel', 'sms'];
    // Nothing is fetched at times of the phone's own choice: only a push wakes the app, and a call
    // goes on behind other apps.
    modResults.UIBackgroundModes = ['remote-notification', 'audio', 'voip'];
    return changed;
  });

const withNeededSettings = config =>
  withDangerousMod(config, [
    'ios',
    changed => {
      neededSetting('GOOGLE_SERVICE_INFO_PLIST', 'GoogleService-Info.plist');
      return changed;
    },
  ]);

/** What the iOS project needs beside the libraries' own changes. */
module.exports = config => {
  config.ios = {
    ...config.ios,
    googleServicesFile: process.env.GOOGLE_SERVICE_INFO_PLIST,
    supportsTablet: true,
    config: {...config.ios?.config, usesNonExemptEncryption: false},
  };
  return withPlugins(config, [
    withStart,
    withMethods,
    withoutAdvertising,
    withInfo,
    withNeededSettings,
  ]);
};
