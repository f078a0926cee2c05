import { reportError } from "@/core/diagnostics/reportError";
import { openWebPages } from "@/core/platform/openWebPages";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "./UserSessionController";

/** A page that closes may still write something. */
const pause = 1000;

/** Who was logged in while pages left their cookies. An end of the app doesn't forget it. */
const key = "WEB_TRACES_OF";

/**
 * Clears up behind partners' pages, once none is open: a payment may be under way there. Photos go at
 * once, cookies and storage with the login, so that the next player isn't taken for the last one.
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

  /** Whether cookies of another player than this one are still there: companies would take one for the other. */
  get hasOthersData(): boolean {
    const owner = this.preferences.read(key, "");
    return owner !== "" && owner !== this.session.playerId;
  }

  /** Whether these go within a second or so. While a web page is open, nobody knows when. */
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
    // A player may go as quickly as they came.
    if (!this.preferences.read(key, "")) this.preferences.save(key, this.session.playerId);
    this.own(
      after(pause, () => this.clear()),
      "pause",
    );
    this.isClearing = openWebPages.count === 0;
    // Who logs in again finds their own traces.
    this.notify();
  }

  private async clear() {
    const { playerId } = this.session;
    const owner = this.preferences.read(key, "");
    if (openWebPages.count > 0) return;
    try {
      this.browsingData.deletePagePhotos();
    } catch (error) {
      // The phone's outer storage may be away. The cookies aren't there.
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
