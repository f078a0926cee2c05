package com.rivolo.phone

import android.content.Context
import android.view.View
import android.view.ViewGroup
import android.webkit.WebView
import com.facebook.react.views.view.ReactViewGroup
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.viewevent.EventDispatcher

/** Asks the app about files that a web page hands out: see `src/core/platform/WebDownloads.tsx`. */
class WebDownloadsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebDownloads")

    View(WebDownloadsView::class) {
      Events("onDownload")
    }
  }
}

/** Has a web view in it. */
class WebDownloadsView(context: Context) : ReactViewGroup(context) {
  private val onDownload by EventDispatcher()

  /** The web view is in its place by then, and nothing has come yet. */
  override fun onLayout(changed: Boolean, left: Int, top: Int, right: Int, bottom: Int) {
    findWebView(this)?.setDownloadListener { url, _, _, _, _ -> onDownload(mapOf("url" to url)) }
  }

  private fun findWebView(view: View): WebView? = when (view) {
    is WebView -> view
    is ViewGroup -> (0 until view.childCount).asSequence()
      .mapNotNull { findWebView(view.getChildAt(it)) }
      .firstOrNull()
    else -> null
  }
}
