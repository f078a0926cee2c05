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
import { after } from "@/core/time/timers";
import { findBackend } from "./findBackend";
import { loadGeoData } from "./loadGeoData";
import { runConsentSteps } from "./runConsentSteps";
import { waitForSession } from "./waitForSession";

/**
 * Where start-up ends: on the main pages, or with something that the player must know first. "last
 * run": the start goes on, while the main pages show what the last run left there.
 */
export type StartOutcome =
  "ready" | "last run" | "no connection" | "not verified" | "maintenance" | "country blocked";

/** As long as the content service may take: the pages can do without it, and take up what is late. */
const longestWait = 1000;

function takesLonger(answers: Promise<unknown>, ms: number): Promise<boolean> {
  return new Promise((resolve) => {
    const stopWaiting = after(ms, () => resolve(true));
    answers.then(() => resolve(false)).finally(stopWaiting);
  });
}

/** So long may a start take that has something to show already. */
const patience = 500;

/** Whether the last start that had a connection led to the main pages. */
const reachedKey = "HAS_REACHED_MAIN_PAGES";

interface Services {
  readonly log: StartupLog;
  readonly http: HttpClient;
  readonly preferences: Preferences;
  readonly siteConfigLoader: Pick<SiteConfigLoader, "applyNewest" | "isBuiltIn">;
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
  private hasPages = false;
  private hasAskedOwner = false;
  private mayGoAhead = true;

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
    if (this.mayGoAhead) {
      this.mayGoAhead = false;
      // A backend that refuses connections does so at once, and may go on with it.
      const isConnected = isReady.then(
        async (isOnline) => isOnline && (await isProved) && waitForSession(socket),
      );
      const isSlow = await takesLonger(isConnected, patience);
      if (isSlow && this.hasLastRun) return this.prepareLastRun();
    }
    if (!(await isReady)) {
      this.initialized = undefined;
      return this.prepareLastRun();
    }
    if (!(await isProved)) return "not verified";
    // Where a key of the app's own proves it, it may still be on its way.
    await waitForSession(socket);
    // Not before the session: until then there's nothing newer to show.
    this.services.mainTabs.setShowsLastRun(false);
    gate.markStartupFinished();
    const { preferences } = this.services;
    preferences.save(reachedKey, false);
    if (siteConfig().maintenanceMode.enabled) return this.keepOut("maintenance");
    socket.send(this.buildIdentification());
    if (geoData().isCountryBlocked) return this.keepOut("country blocked");
    preferences.save(reachedKey, true);
    return "ready";
  }

  /** For now: the next run asks everything anew. */
  private keepOut(outcome: StartOutcome): StartOutcome {
    this.initialized = undefined;
    this.hasPages = false;
    return outcome;
  }

  private get hasLastRun(): boolean {
    const { enabled, maintenanceMode } = siteConfig();
    return enabled && !maintenanceMode.enabled && this.services.preferences.read(reachedKey, false);
  }

  private async prepareLastRun(): Promise<StartOutcome> {
    const { socket, mainTabs, loadFonts, loadFirstPages } = this.services;
    // The page that tells of a missing connection has texts, too.
    await loadFonts();
    if (!this.hasLastRun) return "no connection";
    socket.goAhead();
    this.initPages();
    mainTabs.setShowsLastRun(true);
    await loadFirstPages();
    return "last run";
  }

  /** Once: the player may have gone to another tab before the connection came. */
  private initPages() {
    if (this.hasPages) return;
    this.hasPages = true;
    this.services.mainTabs.initPages();
  }

  private async initialize(): Promise<boolean> {
    const { log, http, preferences, socket, gate, cmsSettings } = this.services;
    const { customCss, loadFonts, loadFirstPages, feeds, siteConfigLoader } = this.services;
    const { enabled, maintenanceMode } = siteConfig();
    // A site that was switched off may be back.
    if (!enabled || maintenanceMode.enabled) await siteConfigLoader.applyNewest();
    // A document that failed to load has the site disabled, like any default.
    if (!siteConfig().enabled) return false;
    const startFeeds = () => {
      for (const feed of feeds) feed.start();
    };
    // Before any page asks for what they bring.
    startFeeds();
    // What tells of a missing connection has texts, too.
    const fonts = loadFonts();
    if (siteConfigLoader.isBuiltIn) {
      if (!(await findBackend(socket, siteConfigLoader))) return false;
      // The newest document may have switched on others.
      startFeeds();
    }
    lockPortrait().catch((error) => reportError(error, "screen orientation"));
    log.add("Start CorvexSocket.init");
    const answers = Promise.all([
      socket.init(),
      takesLonger(Promise.all([cmsSettings.load(), customCss.load()]), longestWait),
      loadGeoData(http),
      fonts,
    ]);
    log.add("Checking internet connectivity & getting baseHost");
    if (!(await this.checkConnectivityAndBaseHost())) return false;
    // The page that proves the session belongs to that host.
    gate.markStartupReady();
    log.add("Loading CMS, Geo data, Firebase A/B & PackageInfo in parallel");
    log.add("MainTabsService.instance.initPages()");
    this.initPages();
    await Promise.all([answers, loadFirstPages()]);
    log.add("Return true for runApp");
    // Not awaited: the phone's questions may stay open for as long as the player likes.
    if (!this.hasAskedOwner) runConsentSteps(preferences);
    this.hasAskedOwner = true;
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
