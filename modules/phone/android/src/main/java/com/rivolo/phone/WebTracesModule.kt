package com.rivolo.phone

import android.net.Uri
import android.webkit.CookieManager
import android.webkit.WebStorage
import androidx.webkit.WebStorageCompat
import androidx.webkit.WebViewFeature
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** What web pages leave on the phone: see `src/core/platform/browsingData.ts`. */
class WebTracesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebTraces")

    // The web view's library has the camera write there.
    Constant("photoFolder") {
      appContext.reactContext?.getExternalFilesDir(null)?.let { Uri.fromFile(it).toString() }
    }

    AsyncFunction("forgetSites") { promise: Promise ->
      forgetSites {
        // Android would write that down half a minute later, and the app may have ended by then.
        CookieManager.getInstance().flush()
        promise.resolve()
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun forgetSites(onEnd: () -> Unit) {
    val storage = WebStorage.getInstance()
    if (WebViewFeature.isFeatureSupported(WebViewFeature.DELETE_BROWSING_DATA)) {
      WebStorageCompat.deleteBrowsingData(storage) { onEnd() }
    } else {
      // Older web views keep their cache, and sites the scripts that they have left running.
      storage.deleteAllData()
      CookieManager.getInstance().removeAllCookies { onEnd() }
    }
  }
}
