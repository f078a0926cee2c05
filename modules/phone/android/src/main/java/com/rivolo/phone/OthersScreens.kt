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

/** In milliseconds. To choose a picture takes less. */
private const val LONGEST_ABSENCE = 60_000L

/** A library that closes its screens by itself has done so by then. */
private const val LONGEST_CLOSING = 5_000L

/**
 * The screens that other companies' libraries show over the app's own. They lie over its lock, too, so
 * they close behind a player who has left.
 */
internal object OthersScreens : Application.ActivityLifecycleCallbacks, DefaultLifecycleObserver {
  /** Gets "onLeave", or "onAbsence" a minute later if the app is locked. */
  var tell: (String) -> Unit = {}

  /** The player has left, and isn't back on the app's own pages yet. */
  @Volatile
  var hasLeft = true
    private set

  /** Android may end the app and bring back such a screen alone: then nobody else knows of the lock. */
  var isLocked: Boolean
    get() = notes.getBoolean("isLocked", false)
    set(value) = notes.edit().putBoolean("isLocked", value).apply()

  private lateinit var notes: SharedPreferences
  private val screens = mutableSetOf<Activity>()
  private val clock = Handler(Looper.getMainLooper())

  /** Who starts the app has been away for long. */
  private var leaveTime = -LONGEST_ABSENCE

  fun watch(app: Application) {
    notes = app.getSharedPreferences("othersScreens", Context.MODE_PRIVATE)
    app.registerActivityLifecycleCallbacks(this)
    ProcessLifecycleOwner.get().lifecycle.addObserver(this)
  }

  /** Nothing of the app is in sight any more. */
  override fun onStop(owner: LifecycleOwner) {
    hasLeft = true
    leaveTime = SystemClock.elapsedRealtime()
    tell("onLeave")
    clock.postDelayed({ askToClose() }, LONGEST_ABSENCE)
    clock.postDelayed({ close() }, LONGEST_ABSENCE + LONGEST_CLOSING)
  }

  override fun onStart(owner: LifecycleOwner) {
    clock.removeCallbacksAndMessages(null)
    // That clock stands still while the phone sleeps.
    if (SystemClock.elapsedRealtime() - leaveTime < LONGEST_ABSENCE) return
    askToClose()
    close()
  }

  override fun onActivityCreated(activity: Activity, savedInstanceState: Bundle?) {
    // What begins a task of its own, as the browser's pages do, lies beside the app and leads back to it.
    if (activity is ReactActivity || activity.isTaskRoot) return
    screens += activity
    // The app covers its own pages in the list of open apps. Older phones only leave these out of it if
    // nobody can take a picture of them at all.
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
