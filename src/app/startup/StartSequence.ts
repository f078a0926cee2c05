import type { CorvexSocket } from "@/core/backend/CorvexSocket";
import type { CaptchaGate } from "@/core/backend/captcha/CaptchaGate";
import type { SiteConfigLoader } from "@/core/config/SiteConfigLoader";
import { setSiteConfig, siteConfig, siteConfigJson, withBaseHost } from "@/core/config/siteConfig";
import type { CmsSettingsService } from "@/core/content/CmsSettingsService";
import type { CustomCssService } from "@/core/content/CustomCssService";
import { reportError } from "@/core/diagnostics/reportError";
import type { StartupLog } from "@/core/diagnostics/StartupLog";
import type { HttpClient } from "@/core/http/HttpClient";
import { HttpError } from "@/core/http/HttpError";
import type { MainTabsService } from "@/core/navigation/MainTabsService";
import { checkConnectivity } from "@/core/platform/checkConnectivity";
import { deviceDescription } from "@/core/platform/deviceDescription";
import { findFinalHost } from "@/core/platform/findFinalHost";
import type { Preferences } from "@/core/platform/Preferences";
import { lockPortrait } from "@/core/platform/screenOrientation";
import { geoData } from "@/core/session/geo";
import { after } from "@/core/time/timers";
import { findBackend } from "./findBackend";
import { isCountryBlocked, loadGeoData } from "./loadGeoData";
import { runConsentSteps } from "./runConsentSteps";
import { waitForSession } from "./waitForSession";

/** Why start-up can't go on, for the player to know. */
export type StartObstacle =
  "no connection" | "not verified" | "closed" | "maintenance" | "country blocked";

/**
 * How start-up ends: on the main pages, or with an obstacle that the player must know of. "last run":
 * start-up goes on in the background, while the main pages show content that was cached when the app
 * last ran.
 */
export type StartOutcome = "ready" | "last run" | StartObstacle;

/**
 * In ms, for content that the pages can do without. If it's late, it still takes effect when it arrives.
 */
const timeout = 1000;

function takesLonger(answers: Promise<unknown>, ms: number): Promise<boolean> {
  return new Promise((resolve) => {
    const stopWaiting = after(ms, () => resolve(true));
    answers.then(() => resolve(false)).finally(stopWaiting);
  });
}

/**
 * In ms. If start-up takes longer, the main pages open with the content that was cached when the app
 * last ran.
 */
const slowStartDelay = 500;

/** Whether the last start that had a connection led to the main pages. */
const reachedKey = "HAS_REACHED_MAIN_PAGES";

interface Services {
  readonly log: StartupLog;
  readonly http: HttpClient;
  readonly preferences: Preferences;
  readonly siteConfigLoader: Pick<SiteConfigLoader, "applyNewest" | "isNewest">;
  readonly socket: CorvexSocket;
  readonly gate: CaptchaGate;
  readonly cmsSettings: CmsSettingsService;
  readonly customCss: CustomCssService;
  readonly mainTabs: MainTabsService;
  readonly loadFonts: () => Promise<void>;
  readonly loadFirstPages: () => Promise<void>;
  /** Live data from other servers than the backend, each switched on by the site. */
  readonly feeds: readonly { start(): void }[];
}

/**
 * The steps of start-up, beneath the splash screen. All requests leave at once, so start-up takes as
 * long as the slowest answer, not as long as all of them. Only the CAPTCHA has to wait for the session.
 */
export class StartSequence {
  private initialized?: Promise<StartObstacle | undefined>;
  private isFollowingSettings = false;
  private hasFoundSite?: Promise<boolean>;
  /** Ends the wait for a connection. */
  private endWaiting = (_obstacle?: StartObstacle) => {};
  /** The main pages are open, and the player may have gone to another tab. */
  private hasPages = false;
  private hasAskedOwner = false;
  private mayGoAhead = true;

  constructor(private readonly services: Services) {}

  /** Requests all that the main pages need. Called before the first render. */
  prepare(): Promise<StartObstacle | undefined> {
    this.initialized ??= this.initialize();
    return this.initialized;
  }

  /** Can be called again after a failed CAPTCHA: then only the CAPTCHA is repeated. */
  async run(cancelled: Promise<unknown>): Promise<StartOutcome> {
    const { gate, socket, mainTabs, preferences } = this.services;
    const prepared = this.prepare();
    const isProved = gate.startupValidation(cancelled);
    if (this.mayGoAhead) {
      this.mayGoAhead = false;
      const isConnected = prepared.then(
        async (obstacle) => !obstacle && (await isProved) && waitForSession(socket),
      );
      const isSlow = await takesLonger(isConnected, slowStartDelay);
      if (isSlow && this.hasLastRun) return this.prepareLastRun();
    }
    const obstacle = await prepared;
    if (obstacle) return this.keepOut(obstacle);
    if (!(await isProved)) return "not verified";
    // The connection may have dropped meanwhile.
    await waitForSession(socket);
    // From here on, the main pages show new content instead of the cached one. Without a session there
    // would be none.
    mainTabs.setShowsLastRun(false);
    gate.markStartupFinished();
    socket.send(this.buildIdentification());
    const isBlocked = isCountryBlocked();
    preferences.save(reachedKey, !isBlocked);
    if (isBlocked) return this.keepOut("country blocked");
    this.hasPages = true;
    return "ready";
  }

  /**
   * Ends this attempt to start. The next one repeats all requests, since the obstacle may be gone by
   * then.
   */
  private async keepOut(obstacle: StartObstacle): Promise<StartOutcome> {
    this.initialized = undefined;
    if (obstacle === "no connection") return this.prepareLastRun();
    this.hasPages = false;
    return obstacle;
  }

  private get hasLastRun(): boolean {
    return !findClosing() && this.services.preferences.read(reachedKey, false);
  }

  private async prepareLastRun(): Promise<StartOutcome> {
    const { socket, mainTabs, loadFonts, loadFirstPages } = this.services;
    // The page about a missing connection needs the fonts, too.
    await loadFonts();
    if (!this.hasLastRun) return "no connection";
    socket.goAhead();
    this.hasPages = true;
    mainTabs.setShowsLastRun(true);
    await loadFirstPages();
    return "last run";
  }

  private async initialize(): Promise<StartObstacle | undefined> {
    const { log, http, preferences, siteConfigLoader, socket, loadFonts, loadFirstPages } =
      this.services;
    // The alerts that keep players out need the fonts, too.
    const fonts = loadFonts();
    if (findClosing()) {
      // A closed site may be open again.
      await siteConfigLoader.applyNewest();
      // A server that has answered can be reached, even if the phone reports no internet.
      const isHeard = siteConfigLoader.isNewest || socket.session !== undefined;
      if (!isHeard && !(await checkConnectivity())) return "no connection";
    }
    const closing = findClosing();
    if (closing) {
      await fonts;
      return closing;
    }
    const content = this.takeSettings();
    lockPortrait().catch((error) => reportError(error, "screen orientation"));
    log.add("Loading CMS, Geo data, Firebase A/B & PackageInfo in parallel");
    const answers = Promise.all([content, loadGeoData(http, preferences), fonts, loadFirstPages()]);
    const obstacle = await this.connect();
    if (obstacle) return obstacle;
    await answers;
    log.add("Return true for runApp");
    // Not awaited: the phone's permission prompts may stay open for as long as the player likes.
    if (!this.hasAskedOwner) runConsentSteps(preferences);
    this.hasAskedOwner = true;
    return undefined;
  }

  /** Applies the site's settings. Called again when newer ones arrive. */
  private takeSettings(): Promise<unknown> {
    const { cmsSettings, customCss, feeds, gate, log, mainTabs } = this.services;
    // Before any page needs their data.
    for (const feed of feeds) feed.start();
    log.add("MainTabsService.instance.initPages()");
    mainTabs.initPages(this.hasPages);
    log.add("Checking internet connectivity & getting baseHost");
    this.hasFoundSite = this.findSite();
    // The CAPTCHA's page is loaded from the host that `findSite` finds.
    takesLonger(this.hasFoundSite, timeout).then(() => gate.markStartupReady());
    return takesLonger(Promise.all([cmsSettings.load(), customCss.load()]), timeout);
  }

  /**
   * Connects to the backend. Resolves with `undefined` once there's a session, even if other servers
   * can't be reached, or with the obstacle that keeps players out.
   */
  private connect(): Promise<StartObstacle | undefined> {
    const { log, siteConfigLoader, socket } = this.services;
    log.add("Start CorvexSocket.init");
    const firstTry = socket.init();
    if (!this.isFollowingSettings) {
      this.isFollowingSettings = true;
      findBackend(socket, siteConfigLoader, () => this.onNewSettings());
    }
    return new Promise((resolve) => {
      this.endWaiting = resolve;
      waitForSession(socket).then(() => resolve(undefined));
      Promise.all([this.hasFoundSite, firstTry]).then(async ([hasFoundSite]) => {
        if (hasFoundSite || socket.session || (await checkConnectivity())) return;
        log.add("No internet connection detected");
        resolve("no connection");
      });
    });
  }

  private onNewSettings() {
    const closing = findClosing();
    if (closing) this.endWaiting(closing);
    else this.takeSettings();
  }

  /**
   * The site may have moved: links and pages use the host that answers, or the configured one if none
   * does.
   */
  private async findSite(): Promise<boolean> {
    const { log } = this.services;
    const { baseUrl } = siteConfig().partner;
    try {
      const host = await findFinalHost(baseUrl);
      log.add(`baseHost ${host}`);
      // Newer settings may have named another site meanwhile.
      if (siteConfig().partner.baseUrl === baseUrl) setSiteConfig(withBaseHost(host));
      return true;
    } catch (error) {
      log.add(`Error getting baseHost: ${error}, using original`);
      return !(error instanceof HttpError) || error.status !== undefined;
    }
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

/** Returns the obstacle if the site's settings keep all players out. */
function findClosing(): StartObstacle | undefined {
  const { enabled, maintenanceMode } = siteConfig();
  if (enabled) return maintenanceMode.enabled ? "maintenance" : undefined;
  // Without any settings, `enabled` is false by default: that doesn't mean "closed".
  return Object.keys(siteConfigJson()).length > 0 ? "closed" : "no connection";
}
