import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import {describe, it} from 'node:test';
import editions from '../editions.json';
import {androidPermissions, findAll, makeProjects} from './harness/projects';

/** Only what these say lets an app near the phone's health store. */
const ofHealth = (names: string[]) => names.filter(name => /^health/i.test(name));
const others = (names: string[]) => names.filter(name => !/^health/i.test(name));

/** What somebody would look through after an update of the libraries, before the stores do. */
describe('native projects', {concurrency: true}, () => {
  for (const [appId, {name}] of Object.entries(editions)) {
    it(`the Android and iOS projects of ${name}`, async () => {
      const read = await makeProjects(appId);

      const manifest = read('src/main/AndroidManifest.xml');
      const permissions = androidPermissions(manifest);
      assert.deepEqual(others(permissions), [
        'ACCESS_COARSE_LOCATION',
        'ACCESS_FINE_LOCATION',
        'ACCESS_NETWORK_STATE',
        'ACCESS_NOTIFICATION_POLICY',
        'ACCESS_WIFI_STATE',
        'CAMERA',
        'FOREGROUND_SERVICE',
        'INTERNET',
        'MANAGE_OWN_CALLS',
        'MODIFY_AUDIO_SETTINGS',
        'POST_NOTIFICATIONS',
        'READ_EXTERNAL_STORAGE',
        'READ_PHONE_NUMBERS',
        'RECEIVE_BOOT_COMPLETED',
        'RECORD_AUDIO',
        'USE_FULL_SCREEN_INTENT',
        'VIBRATE',
        'WAKE_LOCK',
        'WRITE_EXTERNAL_STORAGE',
      ]);
      // Only one library may take the pushes.
      assert.deepEqual(findAll(manifest, /\.(\w+Messaging\w+)" tools:node="remove"/g), [
        'ExpoCallKitTelecomMessagingService',
        'ReactNativeFirebaseMessagingService',
      ]);
      assert.match(manifest, /com\.vorlanreact\.IncomingCallActivity"[^>]* android:showWhenLocked/);
      assert.match(read('com/vorlanreact/IncomingCallActivity.kt'), /requestDismissKeyguard/);
      assert.match(
        manifest,
        /NotificationReceiverActivity" android:exported="false" tools:replace/,
      );
      assert.match(manifest, /allowBackup="false"/);
      assert.match(manifest, /largeHeap="true"/);
      assert.match(manifest, /supportsRtl="false"/);
      assert.match(manifest, /"android\.media\.action\.VIDEO_CAPTURE"/);
      assert.match(manifest, /default_notification_icon/);
      assert.deepEqual(findAll(manifest, /scheme="([^"]+)"[^>]*(?:\/>\s*<\/intent-filter|host)/g), [
        `${appId}.identityserver`,
        'https',
      ]);
      assert.match(read('MainActivity.kt'), /intent = Intent\(Intent\.ACTION_MAIN\)/);
      assert.match(read('MainActivity.kt'), /HeadlessJsTaskConfig\("call"/);
      assert.match(read('MainApplication.kt'), /onCreate\(\)[\s\S]*cancel\(8400\)/);
      assert.match(read('MainApplication.kt'), /OkHttpClientFactory\n[\s\S]*isOneShot/);

      assert.match(read('proguard-rules.pro'), /-keep class io\.legere\.pdfiumandroid/);
      assert.match(read('mipmap-anydpi-v26/ic_launcher.xml'), /<foreground/);

      const info = read('/Info.plist');
      const questions = findAll(info, /<key>NS(\w+)UsageDescription/g);
      assert.deepEqual(others(questions), [
        'Camera',
        'LocalNetwork',
        'LocationAlwaysAndWhenInUse',
        'LocationWhenInUse',
        'Microphone',
        'PhotoLibrary',
        'PhotoLibraryAdd',
      ]);
      assert.match(info, /PHPhotoLibraryPreventAutomaticLimitedAccessAlert<\/key>\s*<true/);
      assert.doesNotMatch(info, /Allow \$/, "a library's own words tell the user nothing");
      const [modes] = info.match(/(?<=UIBackgroundModes<\/key>\s*)<array>[\s\S]*?<\/array>/) ?? [
        '',
      ];
      assert.deepEqual(findAll(modes, /<string>([^<]+)/g), [
        'audio',
        'remote-notification',
        'voip',
      ]);
      assert.match(info, new RegExp(`<string>${appId}.identityserver</string>`));
      const readsHealthData = appId !== 'com.pexar.view';
      assert.equal(ofHealth(permissions).length, readsHealthData ? 9 : 0);
      assert.equal(ofHealth(questions).length, readsHealthData ? 2 : 0);
      assert.equal(/developer\.healthkit</.test(read('.entitlements')), readsHealthData);
      assert.match(read('.entitlements'), /applinks:\*\.quillora\.example/);
      assert.match(read('AppDelegate.swift'), /FirebaseApp[^}]*URLCache[^}]*return super/);
      assert.match(
        read('AppDelegate.swift'),
        /didReceiveRemoteNotification[^}]*initializeReactHost/,
      );
      assert.match(read('AppDelegate.swift'), /DidEnterBackground[^}]*beginBackgroundTask/);

      // Firebase refuses static frameworks beside Swift packages.
      assert.match(read('Podfile.properties.json'), /"ios.useFrameworks": "static"/);
      assert.match(read('/Podfile'), /^\$RNFirebaseDisableSPM = true$/m);
      assert.match(read('/Podfile'), /\$MLRN\.post_install/);
      assert.match(read('/Podfile'), /includesCallsInRecents = false/);
    });
  }

  it('the library for calls still has the line that the Podfile changes', () => {
    const manager = 'node_modules/expo-callkit-telecom/ios/Managers/CallManager.swift';
    assert.match(readFileSync(manager, 'utf8'), /includesCallsInRecents = (true|false)$/m);
  });

  it('a project without its Firebase file says what is missing', async () => {
    await assert.rejects(
      makeProjects('com.vorlan.react', false),
      /GOOGLE_SERVICES_JSON must name the google-services.json of your Firebase project/,
    );
  });
});
