package com.rivolo.phone

import android.app.Activity
import android.app.Application
import android.content.Context
import android.content.SharedPreferences
import android.os.Build
import android.os.Bundle
import android.os.Handler
import android.os.Looper
import android.os.SystemClock
import android.view.WindowManager
import androidx.lifecycle.DefaultLifecycleObserver
import androidx.lifecycle.LifecycleOwner
import androidx.lifecycle.ProcessLifecycleOwner
import com.facebook.react.ReactActivity

/**
 * Milliseconds in the background after which third-party screens are closed. Choosing a picture in
 * another app takes less.
 */
private const val LONGEST_ABSENCE = 60_000L

/** Milliseconds that a library gets to close its screens itself. */
private const val LONGEST_CLOSING = 5_000L

/**
 * Closes the screens that third-party libraries show above the app's own. They would also cover its
 * lock, so they're closed when the player has been away for long and the app is locked.
 */
internal object OthersScreens : Application.ActivityLifecycleCallbacks, DefaultLifecycleObserver {
  /** Called with "onLeave", and with "onAbsence" a minute later if the app is locked. */
  var tell: (String) -> Unit = {}

  /** True from when the app goes to the background until one of its own pages is visible again. */
  @Volatile
  var hasLeft = true
    private set

  /**
   * Stored, because Android may kill the app and restore only such a screen: the JavaScript that knows
   * of the lock isn't running then.
   */
  var isLocked: Boolean
    get() = notes.getBoolean("isLocked", false)
    set(value) = notes.edit().putBoolean("isLocked", value).apply()

  private lateinit var notes: SharedPreferences
  private val screens = mutableSetOf<Activity>()
  private val clock = Handler(Looper.getMainLooper())

  /** Initially as if the player had been away for long, since the app has just started. */
  private var leaveTime = -LONGEST_ABSENCE

  fun watch(app: Application) {
    notes = app.getSharedPreferences("othersScreens", Context.MODE_PRIVATE)
    app.registerActivityLifecycleCallbacks(this)
    ProcessLifecycleOwner.get().lifecycle.addObserver(this)
  }

  /** The app has gone to the background. */
  override fun onStop(owner: LifecycleOwner) {
    hasLeft = true
    leaveTime = SystemClock.elapsedRealtime()
    tell("onLeave")
    clock.postDelayed({ askToClose() }, LONGEST_ABSENCE)
    clock.postDelayed({ close() }, LONGEST_ABSENCE + LONGEST_CLOSING)
  }

  override fun onStart(owner: LifecycleOwner) {
    clock.removeCallbacksAndMessages(null)
    // The handler's clock stops while the phone sleeps, so check the real time.
    if (SystemClock.elapsedRealtime() - leaveTime < LONGEST_ABSENCE) return
    askToClose()
    close()
  }

  override fun onActivityCreated(activity: Activity, savedInstanceState: Bundle?) {
    // A screen with a task of its own, such as the browser's, doesn't cover the app.
    if (activity is ReactActivity || activity.isTaskRoot) return
    screens += activity
    // Hides the screen's content in the list of recent apps, as for the app's own pages. Older phones
    // can only do that by forbidding screenshots altogether.
    if (Build.VERSION.SDK_INT >= 33) {
      activity.setRecentsScreenshotEnabled(false)
    } else {
      activity.window.addFlags(WindowManager.LayoutParams.FLAG_SECURE)
    }
  }

  override fun onActivityResumed(activity: Activity) {
    if (activity is ReactActivity) hasLeft = false
  }

  override fun onActivityDestroyed(activity: Activity) {
    screens -= activity
  }

  override fun onActivityStarted(activity: Activity) = Unit
  override fun onActivityPaused(activity: Activity) = Unit
  override fun onActivityStopped(activity: Activity) = Unit
  override fun onActivitySaveInstanceState(activity: Activity, outState: Bundle) = Unit

  private fun askToClose() {
    if (isLocked) tell("onAbsence")
  }

  private fun close() {
    if (isLocked) screens.forEach { it.finish() }
  }
}
