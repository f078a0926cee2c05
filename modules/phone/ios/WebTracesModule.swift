import ExpoModulesCore
import WebKit

/** Clears cookies and storage of web pages: see `src/core/platform/browsingData.ts`. */
public class WebTracesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebTraces")

    AsyncFunction("forgetSites") { (promise: Promise) in
      // The app's own requests have separate cookies and a cache on iOS.
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      URLCache.shared.removeAllCachedResponses()
      WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast
      ) {
        promise.resolve()
      }
    }.runOnQueue(.main)
  }
}
