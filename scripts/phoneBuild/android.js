const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withPlugins,
} = require('expo/config-plugins');
const {withClient} = require('./androidClient');
const {withScreen} = require('./androidScreen');
const {neededSetting} = require('./neededSetting');

/** Apps that the app opens. Phones say "there is none" of every kind that isn't named here. */
const OPENED_LINKS = ['https', 'http', 'mailto', 'tel', 'sms', 'geo'];

const withOpenedApps = config =>
  withAndroidManifest(config, changed => {
    const intent = OPENED_LINKS.map(scheme => ({
      action: [{$: {'android:name': 'android.intent.action.VIEW'}}],
      data: [{$: {'android:scheme': scheme}}],
    }));
    // The picker's own entry for it has a wrong name, and without one there would be no film camera.
    intent.push({action: [{$: {'android:name': 'android.media.action.VIDEO_CAPTURE'}}]});
    const {manifest} = changed.modResults;
    manifest.queries = [...(manifest.queries ?? []), {intent}];
    return changed;
  });

/**
 * Android hands a push to one service only, which is that of the notifications library. The messaging
 * library's receiver stays: it keeps a sleeping phone awake (see src/platform/backgroundTasks).
 */
const OTHER_PUSH_SERVICES = [
  'expo.modules.callkittelecom.services.ExpoCallKitTelecomMessagingService',
  'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService',
];

const withOnePushService = config =>
  withAndroidManifest(config, changed => {
    AndroidConfig.Manifest.ensureToolsAvailable(changed.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults);
    const removed = OTHER_PUSH_SERVICES.map(name => ({
      $: {'android:name': name, 'tools:node': 'remove'},
    }));
    application.service = [...(application.service ?? []), ...removed];
    return changed;
  });

/**
 * The screen follows these changes by itself. Else Android would make another one, and what the user
 * takes or picks meanwhile would reach nobody. Many a scanner or keyboard counts as navigation.
 */
const OUTLIVED_CHANGES = ['fontScale', 'density', 'navigation'];

const withLastingScreen = config =>
  withAndroidManifest(config, changed => {
    const {$: activity} = AndroidConfig.Manifest.getMainActivityOrThrow(changed.modResults);
    const others = activity['android:configChanges'];
    activity['android:configChanges'] = [others, ...OUTLIVED_CHANGES].join('|');
    return changed;
  });

/** A photo that becomes an avatar is in the memory whole, several times over. */
const withRoomForPhotos = config =>
  withAndroidManifest(config, changed => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults);
    application.$['android:largeHeap'] = 'true';
    return changed;
  });

/**
 * The app speaks English. A phone in Arabic would mirror it all the same: hours and minutes change places.
 * Libraries may say otherwise.
 */
const withEnglishOrder = config =>
  withAndroidManifest(config, changed => {
    AndroidConfig.Manifest.ensureToolsAvailable(changed.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults);
    application.$['android:supportsRtl'] = 'false';
    application.$['tools:replace'] = 'android:supportsRtl';
    return changed;
  });

/** The one that Firebase brings doesn't fit memory pages of 16 KB: phones warn of the app, and stores may refuse it. */
const NEWER_DATASTORE = `
dependencies {
    constraints {
        implementation("androidx.datastore:datastore-preferences:1.2.1")
    }
}
`;

const withLargePages = config =>
  withAppBuildGradle(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(NEWER_DATASTORE)) {
      modResults.contents += NEWER_DATASTORE;
    }
    return changed;
  });

const withNeededSettings = config =>
  withDangerousMod(config, [
    'android',
    changed => {
      neededSetting('GOOGLE_SERVICES_JSON', 'google-services.json');
      return changed;
    },
  ]);

/** Libraries ask for these, but nothing that the app does needs them. */
const UNUSED_PERMISSIONS = [
  'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
  'android.permission.FOREGROUND_SERVICE_PHONE_CALL',
  'android.permission.SCHEDULE_EXACT_ALARM',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
  'com.google.android.gms.permission.AD_ID',
];

/** What the Android project needs beside the libraries' own changes. */
module.exports = config => {
  config.android = {
    ...config.android,
    // The file that says where pushes and crash reports go is no part of the code.
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON,
    // What users captured belongs to them on this phone; elsewhere it would open without a sign-in.
    allowBackup: false,
    // Its sign stands in the middle, which every launcher shows. Else it would lie on a white plate.
    adaptiveIcon: {foregroundImage: config.icon},
    blockedPermissions: UNUSED_PERMISSIONS,
  };
  return withPlugins(config, [
    withClient,
    withOpenedApps,
    withLastingScreen,
    withRoomForPhotos,
    withEnglishOrder,
    withOnePushService,
    withLargePages,
    withScreen,
    withNeededSettings,
  ]);
};
