import ExpoModulesCore
import WebKit

/** What web pages leave on the phone: see `src/core/platform/browsingData.ts`. */
public class WebTracesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebTraces")

    AsyncFunction("forgetSites") { (promise: Promise) in
      // What the app asks for by itself has a jar of its own here, and a cache.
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
