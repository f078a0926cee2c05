import { reportError } from "@/core/diagnostics/reportError";
import { openWebPages } from "@/core/platform/openWebPages";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "./UserSessionController";

/** Delay in ms before cookies are cleared: a web page that has just closed may still write some. */
const pause = 1000;

/**
 * Storage key for the id of the player whose cookies are on the phone. Stored, since the app may end
 * before they're cleared.
 */
const key = "WEB_TRACES_OF";

/**
 * Deletes what web pages leave on the phone, but never while one is open: a payment may be under way
 * there. Photos go as soon as all pages are closed. Cookies and storage go after a logout: with them,
 * web sites would take the next player for this one.
 */
export class BrowsingDataController extends ChangeNotifier {
  private isClearing = false;

  constructor(
    private readonly session: Pick<UserSessionController, "playerId" | "follow">,
    private readonly preferences: Preferences,
    private readonly browsingData: typeof import("@/core/platform/browsingData"),
  ) {
    super();
  }

  /**
   * Whether the phone still has another player's cookies: with these, web sites would take one player
   * for the other.
   */
  get hasOthersData(): boolean {
    const owner = this.preferences.read(key, "");
    return owner !== "" && owner !== this.session.playerId;
  }

  /**
   * Whether another player's cookies are being cleared, which takes a second or so. False while a web
   * page is open, since that may take any time.
   */
  get isClearingOthers(): boolean {
    return this.isClearing && this.hasOthersData;
  }

  start() {
    const clearSoon = () => this.clearSoon();
    this.own(openWebPages.addListener(clearSoon));
    this.own(this.session.follow({ onProfile: clearSoon, onLogout: clearSoon }));
    clearSoon();
  }

  private clearSoon() {
    // Saves the cookies' owner at once, not after the delay: the player may log out before.
    if (!this.preferences.read(key, "")) this.preferences.save(key, this.session.playerId);
    this.own(
      after(pause, () => this.clear()),
      "pause",
    );
    this.isClearing = openWebPages.count === 0;
    // `hasOthersData` may have changed: a player who logs in again keeps their own cookies.
    this.notify();
  }

  private async clear() {
    const { playerId } = this.session;
    const owner = this.preferences.read(key, "");
    if (openWebPages.count > 0) return;
    try {
      this.browsingData.deletePagePhotos();
    } catch (error) {
      // External storage may be unavailable. Only the photos are stored there, so go on with the
      // cookies.
      reportError(error, "photos of web pages");
    }
    if (!owner || owner === playerId) return;
    try {
      await this.browsingData.clearBrowsingData();
      this.preferences.save(key, this.session.playerId);
    } catch (error) {
      reportError(error, "traces of web pages");
    }
    this.isClearing = false;
    this.notify();
  }
}
