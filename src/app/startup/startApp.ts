/*
 * Runs the start steps one after another and hands back the service locator that they share. Error
 * reporting comes first, then the locator, from which later steps take the socket, the HTTP
 * client, the preferences and the language system. The site config is awaited before the first
 * analytics event and before the language. One function that fetches the remote config serves both
 * the config loader and the listener for new sessions.
 */
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { onNewSession } from "@/core/backend/sessionEvents";
import { currentFlavor } from "@/core/brand/currentFlavor";
import { buildSettings } from "@/core/config/buildSettings";
import { builtInConfig } from "@/core/config/builtInConfig";
import { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { reportError } from "@/core/diagnostics/reportError";
import { startupLog as log } from "@/core/diagnostics/StartupLog";
import { HttpClient } from "@/core/http/HttpClient";
import { reconnects } from "@/core/http/reconnects";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { startLanguage } from "@/core/localization/startLanguage";
import { appVersion } from "@/core/platform/appVersion";
import { catchUncaughtErrors } from "@/core/platform/catchUncaughtErrors";
import { firebaseProject } from "@/core/platform/firebaseProject";
import { Preferences } from "@/core/platform/Preferences";
import { remoteConfig } from "@/core/platform/RemoteConfig";
import { temporaryFiles } from "@/core/platform/temporaryFiles";
import { configureServiceLocator } from "../configureServiceLocator";
import type { ServiceLocator } from "../ServiceLocator";

/** Prepares what the first page needs: services, configuration, language and theme. */
export async function startApp(): Promise<ServiceLocator> {
  // Has to come first, so that an uncaught error in a later step is reported as well.
  catchUncaughtErrors((error) => reportError(error, "uncaught"));
  log.add("Start");
  log.add("Start localization loader");
  log.add("URL strategy: nothing to do on phones");
  log.add("Start prior initialization");
  log.add("Start service registration");
  const services = configureServiceLocator(log);

  const fetchRemoteConfig = () => remoteConfig.fetchAndActivate();
  // Registered before the wait for the site config, so a session that begins during that wait
  // isn't missed.
  onNewSession(services.get(CorvexSocket), () => {
    // While the phone was offline, it may have missed a newer remote config.
    fetchRemoteConfig();
    reconnects.add();
  });
  const siteConfigLoader = new SiteConfigLoader({
    brand: currentFlavor().name,
    appVersion,
    files: temporaryFiles,
    remoteConfig,
    hasRemoteDocuments: firebaseProject.projectId !== "",
    fetchRemoteConfig,
    // Looks the client up at each request, not while the loader is being built.
    httpGetJson: (url, options) => services.get(HttpClient).getJson(url, options),
    serviceUrl: buildSettings.configServiceUrl,
    // A getter, since this large file is hardly ever needed: it's only evaluated then.
    get builtIn() {
      return builtInConfig;
    },
  });
  services.registerInstance(SiteConfigLoader, siteConfigLoader);
  await siteConfigLoader.loadSiteConfig();
  log.add("Start Firebase.init & LanguageSystem.init & ThemeHelper.init");
  // Has to follow the site config, which tells the tracker whether tracking is on. With tracking
  // off, the call returns before it touches the preferences, so the mark for the first open isn't
  // used up.
  analyticsTracker.trackAppOpen(services.get(Preferences));
  await services.get(LanguageSystem).init(startLanguage());
  return services;
}
