import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { setSiteConfig, siteConfig, withBaseHost } from "@/core/config/siteConfig";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import type { CustomCssService } from "@/core/content/CustomCssService";
import { reportError } from "@/core/diagnostics/reportError";
import type { StartupLog } from "@/core/diagnostics/StartupLog";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import type { MainTabsService } from "@/core/navigation/MainTabsService";
import { deviceDescription } from "@/core/platform/deviceDescription";
import { findFinalHost } from "@/core/platform/findFinalHost";
import type { Preferences } from "@/core/platform/Preferences";
import { lockPortrait } from "@/core/platform/screenOrientation";
import { geoData } from "@/core/session/geo";
import { loadGeoData } from "./loadGeoData";
import { runConsentSteps } from "./runConsentSteps";

/** Where start-up ends: on the main pages, or with something that the player must know first. */
export type StartOutcome =
  "ready" | "no connection" | "not verified" | "maintenance" | "country blocked";

interface Services {
  readonly log: StartupLog;
  readonly http: HttpClient;
  readonly preferences: Preferences;
  readonly siteConfigLoader: Pick<SiteConfigLoader, "applyNewest">;
  readonly socket: CorvexSocket;
  readonly gate: CaptchaGate;
  readonly cmsSettings: CmsSettingsService;
  readonly customCss: CustomCssService;
  readonly mainTabs: MainTabsService;
  readonly loadFonts: () => Promise<void>;
  readonly loadFirstPages: () => Promise<void>;
  /** Live data beside the backend's, each switched on by the site. */
  readonly feeds: readonly { start(): void }[];
}

/**
 * What happens under the splash. Everything that needs an answer is asked at once, so start-up takes
 * as long as the slowest answer, not as long as all of them. Only the session's proof has to wait
 * for the session.
 */
export class StartSequence {
  private initialized?: Promise<boolean>;

  constructor(private readonly services: Services) {}

  /** Asks for all that the main pages need. The app calls it before anything is drawn. */
  prepare(): Promise<boolean> {
    this.initialized ??= this.initialize();
    return this.initialized;
  }

  /** Can be called again after a failed proof: then only that is repeated. */
  async run(cancelled: Promise<unknown>): Promise<StartOutcome> {
    const { gate, socket } = this.services;
    const isReady = this.prepare();
    const isProved = gate.startupValidation(cancelled);
    if (!(await isReady)) {
      this.initialized = undefined;
      // The page that tells the player has texts, too.
      await this.services.loadFonts();
      return "no connection";
    }
    if (!(await isProved)) return "not verified";
    gate.markStartupFinished();
    if (siteConfig().maintenanceMode.enabled) return "maintenance";
    socket.send(this.buildIdentification());
    if (geoData().isCountryBlocked) return "country blocked";
    return "ready";
  }

  private async initialize(): Promise<boolean> {
    const { log, http, preferences, socket, gate, cmsSettings } = this.services;
    const { customCss, mainTabs, loadFonts, loadFirstPages, feeds } = this.services;
    // A site that was switched off may be back.
    if (!siteConfig().enabled) await this.services.siteConfigLoader.applyNewest();
    // A document that failed to load has the site disabled, like any default.
    if (!siteConfig().enabled) return false;
    lockPortrait().catch((error) => reportError(error, "screen orientation"));
    log.add("Start CorvexSocket.init");
    const answers = Promise.all([
      socket.init(),
      cmsSettings.load(),
      customCss.load(),
      loadGeoData(http),
      loadFonts(),
    ]);
    log.add("Checking internet connectivity & getting baseHost");
    if (!(await this.checkConnectivityAndBaseHost())) return false;
    // The page that proves the session belongs to that host.
    gate.markStartupReady();
    log.add("Loading CMS, Geo data, Firebase A/B & PackageInfo in parallel");
    log.add("MainTabsService.instance.initPages()");
    mainTabs.initPages();
    await Promise.all([answers, loadFirstPages()]);
    for (const feed of feeds) feed.start();
    log.add("Return true for runApp");
    // Not awaited: the phone's questions may stay open for as long as the player likes.
    runConsentSteps(preferences);
    return true;
  }

  /** The site may have moved: links and pages are built on the host that answers now. */
  private async checkConnectivityAndBaseHost(): Promise<boolean> {
    const { log } = this.services;
    try {
      const host = await findFinalHost(siteConfig().partner.baseUrl);
      log.add(`baseHost ${host}`);
      setSiteConfig(withBaseHost(host));
    } catch (error) {
      if (error instanceof HttpError && error.status === undefined) {
        log.add("No internet connection detected");
        return false;
      }
      log.add(`Error getting baseHost: ${error}, using original`);
    }
    return true;
  }

  private buildIdentification() {
    return {
      command: "store_user_identification_token",
      params: {
        identification_info: {
          userIdentifier: this.services.socket.sessionUid,
          userGeoData: geoData().details,
          collectedInfo: deviceDescription(),
        },
      },
      rid: "STORE_USER_IDENTIFICATION_TOKEN",
    };
  }
}
