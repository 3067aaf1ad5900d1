const {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withPlugins,
} = require('expo/config-plugins');

/** What the phone asks the user, in the words of somebody who wants to use the app. */
const CAMERA = 'Take pictures and films of what you inspect, and be seen in calls.';
const MICROPHONE = 'Be heard in calls, and record voice messages and films with sound.';
const PHOTOS = 'Add pictures and films that you have taken already.';
const LOCATION = 'Note where a picture was taken, and show the way to places.';

/** Apps that the app opens. Phones say "there is none" of every kind that isn't named here. */
const OPENED_LINKS = ['https', 'http', 'mailto', 'tel', 'sms', 'geo'];

const withOpenedLinks = config => {
  const onAndroid = withAndroidManifest(config, changed => {
    const intent = OPENED_LINKS.map(scheme => ({
      action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
      data: [{$: {'android:scheme': scheme}}],
    }));
    const {manifest} = changed.modResults;
    manifest.queries = [...(manifest.queries ?? []), {intent}];
    return changed;
  });
  return withInfoPlist(onAndroid, changed => {
    changed.modResults.LSApplicationQueriesSchemes = ['maps', 'mailto', 'tel', 'sms'];
    return changed;
  });
};

/**
 * Android hands a push to one service only. The notifications library has it; the messaging library
 * only looks after the topics.
 */
const withOnePushService = config =>
  withAndroidManifest(config, changed => {
    AndroidConfig.Manifest.ensureToolsAvailable(changed.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults);
    const service = 'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService';
    application.service = [
      ...(application.service ?? []).filter(({$}) => $['android:name'] !== service),
      {$: {'android:name': service, 'tools:node': 'remove'}},
    ];
    return changed;
  });

/** Firebase looks for the place in which apps started before they had scenes; version 27 knows both. */
const withFirebaseStart = config =>
  withAppDelegate(config, changed => {
    const {modResults} = changed;
    const place = /^( *)return super\.application\(application, didFinishLaunching/m;
    if (!modResults.contents.includes('FirebaseApp.configure()')) {
      modResults.contents = modResults.contents.replace(place, '$1FirebaseApp.configure()\n$&');
    }
    return changed;
  });

/** The paths of the service's pages that the app opens itself. */
const LINK_PATHS = ['/whiteboard/plugin', '/session/join'];

/** Each tenant has a subdomain of its own. */
const withAppLinks = config => {
  const host = `*.${process.env.APP_LINK_HOST || 'quillora.example'}`;
  const data = LINK_PATHS.map(pathPrefix => ({scheme: 'https', host, pathPrefix}));
  const filter = {action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data};
  config.android = {...config.android, intentFilters: [filter]};
  config.ios = {...config.ios, associatedDomains: [`applinks:${host}`]};
  return config;
};

/** Everything that the Android and iOS projects need for the doors in src/platform. */
module.exports = config => {
  // The files that say where pushes and crash reports go are no part of the code.
  config.android = {...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_JSON};
  config.ios = {...config.ios, googleServicesFile: process.env.GOOGLE_SERVICE_INFO_PLIST};
  return withPlugins(config, [
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: 'static',
          forceStaticLinking: [
            'RNFBApp',
            'RNFBAnalytics',
            'RNFBCrashlytics',
            'RNFBMessaging',
            'RNFBRemoteConfig',
          ],
        },
      },
    ],
    '@react-native-firebase/app',
    withFirebaseStart,
    '@react-native-firebase/crashlytics',
    ['expo-notifications', {enableBackgroundRemoteNotifications: true}],
    ['expo-camera', {cameraPermission: CAMERA, microphonePermission: MICROPHONE}],
    [
      'expo-image-picker',
      {photosPermission: PHOTOS, cameraPermission: CAMERA, microphonePermission: MICROPHONE},
    ],
    ['expo-location', {locationWhenInUsePermission: LOCATION}],
    ['expo-audio', {microphonePermission: MICROPHONE}],
    'expo-secure-store',
    'expo-sqlite',
    'expo-video',
    [
      AndroidConfig.Permissions.withPermissions,
      ['android.permission.READ_PHONE_NUMBERS', 'android.permission.WRITE_EXTERNAL_STORAGE'],
    ],
    withAppLinks,
    withOpenedLinks,
    withOnePushService,
  ]);
};
