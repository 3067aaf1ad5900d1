package com.vorlanreact

import android.app.KeyguardManager
import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate

/** Rings over a locked phone. Nothing but the ring may stand there: the app waits until it is unlocked. */
class IncomingCallActivity : ReactActivity() {
  override fun createReactActivityDelegate(): ReactActivityDelegate =
    object : ReactActivityDelegate(this, "VorlanReactIncomingCallAndroid") {
      /** What the push told of the call, as its notice keeps it. */
      override fun getLaunchOptions(): Bundle? =
        intent.getBundleExtra("notification")?.getBundle("data")
    }

  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
    window.decorView.postDelayed({ finishAndRemoveTask() }, LONGEST_RING)
  }

  /** The drawn screen can only ask to open something. It asks for the app so, or for its own end. */
  override fun startActivity(intent: Intent?) {
    runOnUiThread { if (intent?.dataString == "ring:close") finishAndRemoveTask() else unlock() }
  }

  private fun unlock() {
    val keyguard = getSystemService(KeyguardManager::class.java)
    if (!keyguard.isKeyguardLocked) {
      openApp()
      return
    }
    keyguard.requestDismissKeyguard(
      this,
      object : KeyguardManager.KeyguardDismissCallback() {
        override fun onDismissSucceeded() = openApp()
      }
    )
  }

  private fun openApp() {
    reactHost?.currentReactContext?.emitDeviceEvent("callScreenUnlocked")
    super.startActivity(packageManager.getLaunchIntentForPackage(packageName))
    finishAndRemoveTask()
  }

  private companion object {
    /** In milliseconds, as long as the notice rings. */
    const val LONGEST_RING = 50_000L
  }
}
