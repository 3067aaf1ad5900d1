const {withMainActivity} = require('expo/config-plugins');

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

/** What the app's own screen does beside React Native's. */
exports.withScreen = config =>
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
