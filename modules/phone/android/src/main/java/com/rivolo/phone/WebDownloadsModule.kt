package com.rivolo.phone

import android.content.Context
import android.view.View
import android.view.ViewGroup
import com.facebook.react.views.view.ReactViewGroup
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.viewevent.EventDispatcher

/**
 * Lets the app decide on a web page's downloads and its access to the camera: see
 * `src/core/platform/WebDownloads.tsx`.
 */
class WebDownloadsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebDownloads")

    View(WebDownloadsView::class) {
      Events("onDownload")
      Prop("allowsCamera") { view: WebDownloadsView, allowed: Boolean -> view.allowsCamera = allowed }
      // When this prop changes, the web view's library replaces its client, perhaps after this call: so
      // ours is set again afterwards.
      Prop("allowsFullscreen") { view: WebDownloadsView, _: Boolean -> view.post { view.watch() } }
    }
  }
}

class WebDownloadsView(context: Context) : ReactViewGroup(context) {
  private val onDownload by EventDispatcher()
  var allowsCamera = false

  /** By now the web view is a child, and hasn't loaded anything yet. */
  override fun onLayout(changed: Boolean, left: Int, top: Int, right: Int, bottom: Int) = watch()

  fun watch() {
    val webView = findWebView(this) ?: return
    webView.setDownloadListener { url, _, _, _, _ -> onDownload(mapOf("url" to url)) }
    val usual = webView.webChromeClient
    if (!allowsCamera && usual is RNCWebChromeClient && usual !is CameraRefusal) {
      webView.webChromeClient = CameraRefusal(webView, usual)
    }
  }

  private fun findWebView(view: View): RNCWebView? = when (view) {
    is RNCWebView -> view
    is ViewGroup -> (0 until view.childCount).asSequence()
      .mapNotNull { findWebView(view.getChildAt(it)) }
      .firstOrNull()
    else -> null
  }
}
