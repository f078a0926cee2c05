import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import { resolveCaptchaOrigin } from "@/core/backend/captcha/resolveCaptchaOrigin";
import { loadOrCreateSessionUid } from "@/core/backend/loadOrCreateSessionUid";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { openWebSocketChannel } from "@/core/backend/openWebSocketChannel";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { CmsClient } from "@/core/content/CmsClient";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { setAppHttpClient } from "@/core/http/appHttpClient";
import { HttpClient } from "@/core/http/HttpClient";
import { logCalls } from "@/core/http/logCalls";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { RemoteTranslationsLoader } from "@/core/localization/RemoteTranslationsLoader";
import { Preferences } from "@/core/platform/Preferences";
import { preferenceStore } from "@/core/platform/preferenceStore";
import { temporaryFiles } from "@/core/platform/temporaryFiles";
import { ThemeController } from "@/core/theme/ThemeController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { LiveSportsController } from "@/features/sport/lists/LiveSportsController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { ServiceLocator } from "./ServiceLocator";
import { builtInTexts } from "./texts/builtInTexts";

/** Registers every service and every controller. Nothing connects and nothing starts here. */
export function configureServiceLocator(): ServiceLocator {
  const services = new ServiceLocator();
  const preferences = new Preferences(preferenceStore);
  const networkLog = new NetworkLog();
  const http = new HttpClient([logCalls(networkLog)]);
  setAppHttpClient(http);
  services.registerInstance(Preferences, preferences);
  services.registerInstance(NetworkLog, networkLog);
  services.registerInstance(HttpClient, http);

  const socket = new CorvexSocket(
    openWebSocketChannel,
    loadOrCreateSessionUid(preferences),
    networkLog,
  );
  const challengeHost = new CaptchaChallengeHost();
  const gate = new CaptchaGate({
    answers: socket.answers,
    send: (command, sid) => socket.queue.sendLogged(command, sid),
    currentSession: () => socket.session,
    challengeHost,
    originProvider: () => resolveCaptchaOrigin(siteConfig().partner.baseUrl),
    languageProvider: () => languageCodeFor("short"),
    isEnabled: () => !siteConfig().partner.useRecaptchaKey.enabled,
  });
  socket.queue.gate = gate;
  socket.watcher = gate;
  services.registerInstance(CorvexSocket, socket);
  services.registerInstance(CaptchaChallengeHost, challengeHost);
  services.registerInstance(CaptchaGate, gate);

  const language = new LanguageSystem(
    new RemoteTranslationsLoader({
      builtIn: builtInTexts,
      files: temporaryFiles,
      httpPostJson: http.postJson.bind(http),
      preferences,
    }),
    preferences,
  );
  services.registerInstance(LanguageSystem, language);
  services.registerInstance(CmsClient, new CmsClient(http, buildSettings.defaultCmsHost));
  services.registerInstance(CmsSettingsService, new CmsSettingsService(http));
  services.registerLazy(
    ThemeController,
    () => new ThemeController(preferences, siteConfig().partner.themes),
  );
  registerSport(services);
  return services;
}

function registerSport(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  const preferences = services.get(Preferences);
  const filter = new SportFilterController();
  services.registerInstance(SportFilterController, filter);
  for (const mode of ["sport", "eSport"] as const) {
    const create = () => new LiveSportsController(mode, socket, preferences, filter);
    services.registerFactory(LiveSportsController, create, mode);
  }
  services.registerFactory(BetslipController, () => new BetslipController());
}
