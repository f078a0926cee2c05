package com.rivolo.webtraces

import android.net.Uri
import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What web pages leave on the phone: see `src/core/platform/webTraces.ts`. */
class WebTracesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebTraces")

    // The web view's library has the camera write there.
    Constant("photoFolder") {
      appContext.reactContext?.getExternalFilesDir(null)?.let { Uri.fromFile(it).toString() }
    }

    AsyncFunction("forgetSites") { promise: Promise ->
      WebStorage.getInstance().deleteAllData()
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies {
        // Android would write that down half a minute later, and the app may have ended by then.
        cookies.flush()
        promise.resolve()
      }
    }.runOnQueue(Queues.MAIN)
  }
}
