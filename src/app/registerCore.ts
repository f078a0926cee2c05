/*
 * Creates the basic services in the order in which they need each other and puts them into the
 * locator. Preferences and the HTTP client come first, since most of the others are built from
 * them. Some objects are shared modules that exist already: they are registered as they are, or
 * handed the preferences to keep their state in.
 */
import { AnalyticsTracker, analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { unconfirmedOrders } from "@/core/backend/unconfirmedOrders";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { CmsClient } from "@/core/content/CmsClient";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { CustomCssService } from "@/core/content/CustomCssService";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { logCalls } from "@/core/http/logCalls";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { RemoteTranslationsLoader } from "@/core/localization/RemoteTranslationsLoader";
import { MainTabsService, mainTabs } from "@/core/navigation/MainTabsService";
import { Preferences } from "@/core/platform/Preferences";
import { preferenceStore } from "@/core/platform/preferenceStore";
import { temporaryFiles } from "@/core/platform/temporaryFiles";
import { moneyOnHold } from "@/core/session/moneyOnHold";
import { storedExclusion } from "@/core/session/storedExclusion";
import { ThemeController } from "@/core/theme/ThemeController";
import { type RootRow, row } from "./RootControllers";
import type { ServiceLocator } from "./ServiceLocator";
import { builtInTexts } from "./texts/builtInTexts";

/** Registers the services that all features use, apart from the connection to the backend. */
export function registerCore(services: ServiceLocator) {
  const preferences = new Preferences(preferenceStore);
  const networkLog = new NetworkLog();
  // The log has to exist before the client, which is given the logging step when it is made. The
  // same log is registered below, so whoever asks for it sees this client's calls.
  const http = new HttpClient([logCalls(networkLog)]);
  setAppHttpClient(http);
  const texts = new RemoteTranslationsLoader({
    builtIn: builtInTexts,
    files: temporaryFiles,
    httpPostJson: http.postJson.bind(http),
    preferences,
  });
  services.registerInstance(Preferences, preferences);
  // These three are shared objects that other code imports directly, so they get their storage
  // here instead of through the locator.
  unconfirmedOrders.keepIn(preferences);
  storedExclusion.keepIn(preferences);
  moneyOnHold.keepIn(preferences);
  services.registerInstance(NetworkLog, networkLog);
  services.registerInstance(HttpClient, http);
  services.registerInstance(LanguageSystem, new LanguageSystem(texts, preferences));
  services.registerInstance(CmsClient, new CmsClient(http, buildSettings.defaultCmsHost));
  services.registerInstance(CmsSettingsService, new CmsSettingsService(http));
  services.registerInstance(CustomCssService, new CustomCssService(http));
  // The tabs and the tracker are the same objects that direct imports give, so both ways lead to
  // one state.
  services.registerInstance(MainTabsService, mainTabs);
  services.registerInstance(AnalyticsTracker, analyticsTracker);
  // `siteConfig()` is called when the controller is made, not during registration, so the site's
  // settings may be set later, but must be there before the theme is first asked for.
  services.registerLazy(
    ThemeController,
    () => new ThemeController(preferences, siteConfig().partner.themes),
  );
}

/**
 * These rows come first in the root table, so the theme starts before the eager controllers of the
 * features.
 */
export const coreRows: readonly RootRow[] = [
  row({ type: ThemeController, when: "eager" }),
  row({ type: CmsSettingsService, when: "lazy" }),
];
