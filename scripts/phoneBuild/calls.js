const {copyFileSync, mkdirSync, writeFileSync} = require('node:fs');
const {dirname, join} = require('node:path');
const {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
  withMainApplication,
  withPlugins,
  withPodfile,
} = require('expo/config-plugins');

const activityClass = 'com.vorlanreact.IncomingCallActivity';

/** A telephone receiver, in the phone's bar while it rings. */
const RECEIVER = `<vector xmlns:android="http://schemas.android.com/apk/res/android"
  android:width="24dp" android:height="24dp" android:viewportWidth="24" android:viewportHeight="24">
  <path android:fillColor="#fff" android:pathData="M6.5 3h3L11 7.5 8.8 9.3c1 2.3 3.6 4.9 5.9 5.9L16.5 13 21 14.5v3c0 1.9-1.6 3.5-3.5 3.5C9.5 20.4 3.6 14.5 3 6.5 3 4.6 4.6 3 6.5 3z"/>
</vector>
`;

/** The screen that rings over a locked phone, and what the ringing notice names. */
const withRingFiles = config =>
  withDangerousMod(config, [
    'android',
    changed => {
      const {platformProjectRoot} = changed.modRequest;
      const place = path => {
        const target = join(platformProjectRoot, 'app/src/main', path);
        mkdirSync(dirname(target), {recursive: true});
        return target;
      };
      copyFileSync(
        join(__dirname, 'IncomingCallActivity.kt'),
        place(`java/${activityClass.replaceAll('.', '/')}.kt`),
      );
      copyFileSync(join(__dirname, '../../src/platform/calls/call.wav'), place('res/raw/call.wav'));
      writeFileSync(place('res/drawable/call.xml'), RECEIVER);
      return changed;
    },
  ]);

const withRingScreen = config =>
  withAndroidManifest(config, changed => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(changed.modResults);
    const {$: main} = AndroidConfig.Manifest.getMainActivityOrThrow(changed.modResults);
    const activity = {
      'android:name': activityClass,
      'android:exported': 'false',
      'android:showWhenLocked': 'true',
      'android:turnScreenOn': 'true',
      // Apart from the app, and forgotten with the ring.
      'android:taskAffinity': '',
      'android:excludeFromRecents': 'true',
      // Each of two calls that ring at once has a screen of its own.
      'android:documentLaunchMode': 'always',
      'android:theme': '@style/AppTheme',
      'android:configChanges': main['android:configChanges'],
    };
    // The library opens it to all apps: each could press "Accept", also for a call that never was.
    const noticePresses = {
      'android:name': 'app.notifee.core.NotificationReceiverActivity',
      'android:exported': 'false',
      'tools:replace': 'android:exported',
    };
    // Its notice keeps the microphone for a call that is out of sight.
    const callNotice = {
      'android:name': 'app.notifee.core.ForegroundService',
      'android:foregroundServiceType': 'microphone',
    };
    AndroidConfig.Manifest.ensureToolsAvailable(changed.modResults);
    application.activity.push({$: activity}, {$: noticePresses});
    application.service = [...(application.service ?? []), {$: callNotice}];
    return changed;
  });

/** A call ends with its app, but its notice would go on counting the time: 8400 is the one that the call screen shows. */
const OLD_NOTICE = `
    getSystemService(NotificationManager::class.java).cancel(8400)`;

const withoutOldNotice = config =>
  withMainApplication(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(OLD_NOTICE)) {
      modResults.contents = modResults.contents
        .replace('import android.app.Application\n', '$&import android.app.NotificationManager\n')
        .replace('super.onCreate()', `$&${OLD_NOTICE}`);
    }
    return changed;
  });

const withIphoneCalls = config =>
  withInfoPlist(config, changed => {
    const {modResults} = changed;
    // In seconds. What rings longer is a missed call already.
    modResults.ExpoCallKitTelecomIncomingCallTimeout = 50;
    // Two people in one network are connected directly. In the first such call an iPhone asks, and says why.
    modResults.NSLocalNetworkUsageDescription =
      'Talk with people in the same network without a detour.';
    return changed;
  });

/** The library has no setting for it: an iPhone would list each call, by its session's name, among its recent ones. */
const NOT_IN_RECENTS = `
call_library = File.dirname(\`node --print "require.resolve('expo-callkit-telecom/package.json')"\`)
call_manager = File.join(call_library, 'ios/Managers/CallManager.swift')
File.write(call_manager, File.read(call_manager).sub('includesCallsInRecents = true', 'includesCallsInRecents = false'))
`;

const withoutRecents = config =>
  withPodfile(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(NOT_IN_RECENTS)) {
      modResults.contents += NOT_IN_RECENTS;
    }
    return changed;
  });

/** What both projects need so that the phone rings, and shows the call that its user is in. */
module.exports = config => {
  const permissions = ['android.permission.READ_PHONE_NUMBERS'];
  config.android = {
    ...config.android,
    permissions: [...(config.android?.permissions ?? []), ...permissions],
  };
  return withPlugins(config, [
    withRingFiles,
    withRingScreen,
    withoutOldNotice,
    withIphoneCalls,
    withoutRecents,
  ]);
};
