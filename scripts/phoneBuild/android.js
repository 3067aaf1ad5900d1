const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
  withPlugins,
} = require('expo/config-plugins');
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

/** A web page can send more than its link, and it would pass for a push that the user has pressed. */
const LINK_ALONE = 'if (intent.action == Intent.ACTION_VIEW) intent.replaceExtras(Bundle())';
/**
 * The app is drawn for daylight. And what started it, a link or a push, is followed once: Android
 * keeps it, and hands it over again when the user comes back to an app that it had ended.
 */
const START = `
    AppCompatDelegate.setDefaultNightMode(AppCompatDelegate.MODE_NIGHT_NO)
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) {
      intent = Intent(Intent.ACTION_MAIN)
    }
    ${LINK_ALONE}`;
/** A script that isn't running yet finds a new link there when it starts. */
const NEW_LINK = `override fun onNewIntent(intent: Intent) {
    ${LINK_ALONE}
    setIntent(intent)
    super.onNewIntent(intent)
  }

  `;
/**
 * Behind other apps, and with a dark screen, the script's timers rest unless a task runs. This one ends with
 * the call: at once when there is none. One from before the script is there would never end.
 */
const CALL_TASK = `override fun onPause() {
    reactHost?.currentReactContext?.takeIf { it.hasActiveReactInstance() }?.let {
      val task = HeadlessJsTaskConfig("call", Arguments.createMap(), isAllowedInForeground = true)
      HeadlessJsTaskContext.getInstance(it).startTask(task)
    }
    super.onPause()
  }

  `;
/**
 * The picker has the camera write into the cache, which a phone that runs short of room empties, with the film that is
 * being taken. So the camera writes elsewhere, and `src/platform/pictures` looks there.
 *
 * Whatever opens the app, its icon or a call that is taken, closes a camera that lies over it. The picker would take
 * that for a cancel.
 */
const CAMERA = `private var filmed: File? = null

  override fun startActivityForResult(intent: Intent, requestCode: Int, options: Bundle?) {
    val target = intent.getParcelableExtra<Uri>(MediaStore.EXTRA_OUTPUT)
    filmed = target?.let { File(filesDir, "ImagePicker/\${it.lastPathSegment}") }
    filmed?.run {
      val safeTarget = Uri.parse("$target".replace("/cached_expo_files/", "/expo_files/"))
      // A camera that can't write there would lose every photo.
      runCatching {
        parentFile?.mkdirs()
        contentResolver.openOutputStream(safeTarget, "wa")?.close()
      }
      if (exists()) intent.putExtra(MediaStore.EXTRA_OUTPUT, safeTarget)
    }
    super.startActivityForResult(intent, requestCode, options)
  }

  override fun onActivityResult(requestCode: Int, resultCode: Int, data: Intent?) {
    if (resultCode != RESULT_CANCELED || (filmed?.length() ?: 0L) == 0L) {
      return super.onActivityResult(requestCode, resultCode, data)
    }
    val known = intent
    // What has opened the app comes right after this. After a real cancel nothing does.
    window.decorView.postDelayed({
      super.onActivityResult(requestCode, if (intent === known) resultCode else RESULT_OK, data)
    }, 100)
  }

  `;
const IMPORTS = [
  'android.content.Intent',
  'android.net.Uri',
  'android.provider.MediaStore',
  'androidx.appcompat.app.AppCompatDelegate',
  'com.facebook.react.bridge.Arguments',
  'com.facebook.react.jstasks.HeadlessJsTaskConfig',
  'com.facebook.react.jstasks.HeadlessJsTaskContext',
  'java.io.File',
];
const ON_CREATE = 'override fun onCreate(savedInstanceState: Bundle?) {';

const withCleanStart = config =>
  withMainActivity(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(START)) {
      const imports = IMPORTS.map(name => `import ${name}\n`).join('');
      modResults.contents = modResults.contents
        .replace('import android.os.Bundle\n', `$&${imports}`)
        .replace(ON_CREATE, `${NEW_LINK}${CALL_TASK}${CAMERA}$&${START}`);
    }
    return changed;
  });

/**
 * In a dead spot, or while the phone sleeps, a connection can end without a word. Without pings all calls would
 * still go over it, and get no answer for up to a quarter of an hour. More of them would end uploads over a
 * slow line, which hold back the answers. A client with the app's context would keep what the service answers on
 * the disk, also after a sign-out.
 */
const CLIENT = `
    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        // Else a network that swallows what goes to the first address keeps the others from being tried.
        .connectTimeout(10, TimeUnit.SECONDS)
        .pingInterval(60, TimeUnit.SECONDS)
        .addInterceptor { it.proceed(sentOnce(it.request())) }
        .build()
    })
    // Else the hub waits for ever when a dead spot swallows the answer to its first call.
    WebSocketModule.setCustomClientBuilder(object : CustomClientBuilder {
      override fun apply(builder: OkHttpClient.Builder) {
        builder.readTimeout(60, TimeUnit.SECONDS)
      }
    })`;
/**
 * Android sends a call again by itself when the connection breaks before the answer. What the service had made of
 * it by then would be there twice, and only the app can find that out.
 *
 * A connection that breaks at once had ended before: services hang up when nobody calls for a while. Such a call
 * has reached nobody, and goes out again.
 */
const SENT_ONCE = `
private fun sentOnce(request: Request): Request {
  val body = request.body?.takeIf { request.method == "POST" } ?: return request
  val onlyBody = object : RequestBody() {
    private var begin = 0L
    override fun contentType() = body.contentType()
    override fun contentLength() = body.contentLength()
    override fun writeTo(sink: BufferedSink) {
      begin = System.nanoTime()
      body.writeTo(sink)
    }
    override fun isOneShot() = System.nanoTime() - begin > TimeUnit.MILLISECONDS.toNanos(10)
  }
  return request.newBuilder().post(onlyBody).build()
}
`;
const CLIENT_IMPORTS = [
  'com.facebook.react.modules.network.CustomClientBuilder',
  'com.facebook.react.modules.network.OkHttpClientFactory',
  'com.facebook.react.modules.network.OkHttpClientProvider',
  'com.facebook.react.modules.websocket.WebSocketModule',
  'java.util.concurrent.TimeUnit',
  'okhttp3.OkHttpClient',
  'okhttp3.Request',
  'okhttp3.RequestBody',
  'okio.BufferedSink',
];

const withClient = config =>
  withMainApplication(config, changed => {
    const {modResults} = changed;
    if (!modResults.contents.includes(CLIENT)) {
      const imports = CLIENT_IMPORTS.map(name => `import ${name}\n`).join('');
      modResults.contents = modResults.contents
        .replace('import android.app.Application\n', `$&${imports}`)
        .replace('super.onCreate()', `$&${CLIENT}`)
        .concat(SENT_ONCE);
    }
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
    withCleanStart,
    withNeededSettings,
  ]);
};
