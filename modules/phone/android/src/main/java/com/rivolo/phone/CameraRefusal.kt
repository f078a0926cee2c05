package com.rivolo.phone

import android.graphics.Bitmap
import android.os.Message
import android.view.View
import android.webkit.PermissionRequest
import android.webkit.WebView
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView

/**
 * Denies a web page and all its frames access to camera and microphone: once the app has these
 * permissions, the web view's library grants them to every page. Everything else is delegated to the
 * library's own client.
 */
class CameraRefusal(webView: RNCWebView, private val usual: RNCWebChromeClient) :
  RNCWebChromeClient(webView) {

  override fun onPermissionRequest(request: PermissionRequest) {
    if (request.resources.any { it in captures }) request.deny()
    else usual.onPermissionRequest(request)
  }

  override fun onCreateWindow(
    view: WebView,
    isDialog: Boolean,
    isUserGesture: Boolean,
    resultMsg: Message
  ): Boolean = usual.onCreateWindow(view, isDialog, isUserGesture, resultMsg)

  override fun onShowCustomView(view: View, callback: CustomViewCallback) =
    usual.onShowCustomView(view, callback)

  override fun onHideCustomView() = usual.onHideCustomView()

  override fun getDefaultVideoPoster(): Bitmap? = usual.defaultVideoPoster

  private companion object {
    val captures = setOf(
      PermissionRequest.RESOURCE_AUDIO_CAPTURE,
      PermissionRequest.RESOURCE_VIDEO_CAPTURE
    )
  }
}
