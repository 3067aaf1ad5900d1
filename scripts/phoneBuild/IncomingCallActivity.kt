package com.vorlanreact

import android.app.KeyguardManager
import android.app.NotificationManager
import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate

/** Rings over a locked phone. Nothing but the ring may stand there: the app waits until it is unlocked. */
class IncomingCallActivity : ReactActivity() {
  private val notice
    get() = intent.getBundleExtra("notification")

  private var isTaken = false

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    object : ReactActivityDelegate(this, "VorlanReactIncomingCallAndroid") {
      /** What the push told of the call, as its notice keeps it. */
      override fun getLaunchOptions(): Bundle? = notice?.getBundle("data")

      /**
       * React Native takes the screen that was last in front for its only one. With it, pages, maps and web pages would
       * end that are open in the app below.
       */
      override fun onDestroy() {
        reactDelegate?.unloadApp()
      }
    }

  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
    closeWithNotice()
  }

  /** From now on the app counts as in front, though nobody sees it. It hears of that first. */
  override fun onResume() {
    reactHost?.currentReactContext?.emitDeviceEvent("callScreenShown")
    super.onResume()
  }

  private fun closeWithNotice() {
    window.decorView.postDelayed(
      { if (isTaken || isRinging()) closeWithNotice() else finishAndRemoveTask() },
      PAUSE
    )
  }

  /** The notice rings until somebody takes it away, or its time is over. */
  private fun isRinging(): Boolean {
    val notices = getSystemService(NotificationManager::class.java).activeNotifications
    return notices.any { it.id == notice?.getString("id").hashCode() }
  }

  /** The drawn screen can only ask to open something. It asks for the app so. */
  override fun startActivity(intent: Intent?) = runOnUiThread {
    val keyguard = getSystemService(KeyguardManager::class.java)
    if (keyguard.isKeyguardLocked) {
      // Typing the number may take longer than the ring.
      isTaken = true
      keyguard.requestDismissKeyguard(this, whenUnlocked)
    } else {
      openApp()
    }
  }

  private val whenUnlocked =
    object : KeyguardManager.KeyguardDismissCallback() {
      override fun onDismissSucceeded() = openApp()

      override fun onDismissCancelled() {
        isTaken = false
      }

      override fun onDismissError() = onDismissCancelled()
    }

  private fun openApp() {
    reactHost?.currentReactContext?.emitDeviceEvent("callScreenUnlocked")
    super.startActivity(packageManager.getLaunchIntentForPackage(packageName))
    finishAndRemoveTask()
  }

  private companion object {
    /** In milliseconds */
    const val PAUSE = 200L
  }
}
