import ExpoModulesCore
import WebKit

/** Clears cookies and storage of web pages: see `src/core/platform/browsingData.ts`. */
public class WebTracesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebTraces")

    AsyncFunction("forgetSites") { (promise: Promise) in
      // On iOS, the app's own requests have their cookies and cache apart from those of web pages.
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
