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

/** Clears cookies and storage of web pages: see `src/core/platform/browsingData.ts`. */
class WebTracesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebTraces")

    // Folder in which the web view's library saves photos for a page.
    Constant("photoFolder") {
      appContext.reactContext?.getExternalFilesDir(null)?.let { Uri.fromFile(it).toString() }
    }

    AsyncFunction("forgetSites") { promise: Promise ->
      forgetSites {
        // Writes the deletion of the cookies to disk at once. Android would wait half a minute, and the
        // app may have ended by then.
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
      // Older web views can't clear everything: their cache and running service workers stay.
      storage.deleteAllData()
      CookieManager.getInstance().removeAllCookies { onEnd() }
    }
  }
}
