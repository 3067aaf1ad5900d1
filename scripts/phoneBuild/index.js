const {withPlugins} = require('expo/config-plugins');
const withAndroidProject = require('./android');
const withCalls = require('./calls');
const withHealthStore = require('./health');
const withIosProject = require('./ios');

/** What the phone asks the user, in the words of somebody who wants to use the app. */
const CAMERA = 'Take pictures and films of what you inspect, read codes, and be seen in calls.';
const MICROPHONE = 'Be heard in calls, and record voice messages and films with sound.';
const PHOTOS = 'Add pictures and films that you have taken already.';
const SAVED_PHOTOS = 'Keep pictures and films of your sessions among your own.';
const LOCATION =
  'Check in where you work, find hospitals nearby, and note where a picture was taken.';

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

const firebase = [
  'RNFBApp',
  'RNFBAnalytics',
  'RNFBCrashlytics',
  'RNFBMessaging',
  'RNFBRemoteConfig',
];

/**
 * Finished builds shorten all names, but the halves of documents and maps look for some by name, and
 * the codes of Expo's errors are made from the names of their classes.
 */
const PROGUARD_RULES = [
  '-keep class io.legere.pdfiumandroid.** { *; }',
  '-keepclassmembers class org.maplibre.android.maps.renderer.** { <fields>; }',
  '-keepnames class * extends expo.modules.kotlin.exception.CodedException',
].join('\n');

/** Everything that the Android and iOS projects need for the doors in src/platform. */
module.exports = config => {
  const pictures = `./assets/${config.extra.appId}`;
  return withPlugins(config, [
    [
      'expo-build-properties',
      {
        // Android's health store wants version 8.
        android: {minSdkVersion: 26, extraProguardRules: PROGUARD_RULES},
        ios: {useFrameworks: 'static', forceStaticLinking: firebase},
      },
    ],
    // Its parts as Swift packages don't go together with static frameworks.
    ['@react-native-firebase/app', {ios: {disableSPM: true}}],
    '@react-native-firebase/crashlytics',
    [
      'expo-splash-screen',
      {image: `${pictures}/logo.png`, imageWidth: 180, backgroundColor: '#ffffff'},
    ],
    [
      'expo-notifications',
      {icon: `${pictures}/notice.png`, enableBackgroundRemoteNotifications: true},
    ],
    ['expo-camera', {cameraPermission: CAMERA, microphonePermission: MICROPHONE}],
    [
      'expo-image-picker',
      {photosPermission: PHOTOS, cameraPermission: CAMERA, microphonePermission: MICROPHONE},
    ],
    [
      'expo-media-library',
      {
        photosPermission: PHOTOS,
        savePhotosPermission: SAVED_PHOTOS,
        granularPermissions: [],
        // Who shares some photos only would be asked for more of them again at every start.
        preventAutomaticLimitedAccessAlert: true,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION,
        locationAlwaysPermission: false,
        // Nobody is ever asked, but the map library could: Apple wants a text for that.
        locationAlwaysAndWhenInUsePermission: LOCATION,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-audio', {microphonePermission: MICROPHONE, enableBackgroundPlayback: false}],
    ['expo-secure-store', {faceIDPermission: false}],
    'expo-sqlite',
    'expo-video',
    '@maplibre/maplibre-react-native',
    withAppLinks,
    withCalls,
    withHealthStore,
    withAndroidProject,
    withIosProject,
  ]);
};
