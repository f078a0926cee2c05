/*
 * Registers the start sequence together with everything it works with: the log, connections,
 * settings, content services and loaders.
 */
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { CustomCssService } from "@/core/content/CustomCssService";
import { StartupLog } from "@/core/diagnostics/StartupLog";
import { HttpClient } from "@/core/http/HttpClient";
import { MainTabsService } from "@/core/navigation/MainTabsService";
import { Preferences } from "@/core/platform/Preferences";
import { feedNames } from "./features/backend";
import type { ServiceLocator } from "./ServiceLocator";
import { loadFirstPages } from "./startup/loadFirstPages";
import { loadFontsInTime } from "./startup/loadFontsInTime";
import { StartSequence } from "./startup/StartSequence";

/**
 * Only stores a recipe. The services named in it are looked up when the sequence is made, so they
 * may be registered after this call, but all of them before the sequence is first asked for.
 */
export function registerStartup(services: ServiceLocator) {
  // The two loaders are passed as functions and not called here, which leaves the moment of
  // loading to the sequence. The feeds are one named socket for each entry of `feedNames`, in the
  // same order.
  const create = () =>
    new StartSequence({
      log: services.get(StartupLog),
      http: services.get(HttpClient),
      preferences: services.get(Preferences),
      siteConfigLoader: services.get(SiteConfigLoader),
      socket: services.get(CorvexSocket),
      gate: services.get(CaptchaGate),
      cmsSettings: services.get(CmsSettingsService),
      customCss: services.get(CustomCssService),
      mainTabs: services.get(MainTabsService),
      loadFonts: loadFontsInTime,
      loadFirstPages,
      feeds: feedNames.map((name) => services.get(AuxiliarySocket, name)),
    });
  services.registerLazy(StartSequence, create);
}
