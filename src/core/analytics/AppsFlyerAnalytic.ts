import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import {
  type AttributionConsent,
  type EventParameters,
  outsideServices,
} from "@/core/platform/outsideServices";
import { watchDeviceToken } from "@/core/platform/pushMessages";

interface PendingEvent {
  readonly name: string;
  readonly parameters: EventParameters;
  /**
   * The player who was logged in when the event happened. Empty for a guest: the event then goes to the
   * next player who logs in.
   */
  readonly userId: string;
}

/**
 * Sends events to AppsFlyer, which finds out what campaign a player came from. Only for sites that have
 * it switched on.
 */
export class AppsFlyerAnalytic {
  private isReady = false;
  private userId = "";
  /** The user id that the service got last. */
  private toldId = "";
  /** Events from before the service was ready, oldest first. */
  private pending: PendingEvent[] = [];

  /** Never throws. After a failure it can be called again, and no event is lost. */
  async initialize(consent: AttributionConsent) {
    const { enabled, key } = siteConfig().analytics.appsflyer;
    if (this.isReady || !enabled) return;
    const { appStoreId } = siteConfig().platforms.ios;
    const { attribution } = outsideServices();
    try {
      await attribution.start({ key, appStoreId: `${appStoreId || ""}` }, consent);
    } catch (error) {
      return reportError(error, "attribution");
    }
    for (let next = this.pending.shift(); next; next = this.pending.shift()) {
      await this.sendEvent(next);
    }
    this.isReady = true;
    // The player may have logged in or out while the pending events were sent.
    this.tellUser(this.userId);
    watchDeviceToken((token) => attribution.setPushToken(token));
  }

  /** Sets the player to whom all further events belong. Without an id, that's a guest. */
  setUserId(id = "") {
    this.userId = id;
    if (this.isReady) this.tellUser(id);
  }

  async logEvent(name: string, parameters: EventParameters = {}) {
    if (!siteConfig().analytics.appsflyer.enabled) return;
    const event = { name, parameters, userId: this.userId };
    if (this.isReady) await this.sendEvent(event);
    else this.pending.push(event);
  }

  private async sendEvent({ name, parameters, userId }: PendingEvent) {
    const owner = userId || this.userId;
    this.tellUser(owner);
    const all = owner ? { user_id: owner, ...parameters } : parameters;
    try {
      await outsideServices().attribution.logEvent(name, all);
    } catch (error) {
      reportError(error, `attribution event ${name}`);
    }
  }

  private tellUser(id: string) {
    if (id === this.toldId) return;
    this.toldId = id;
    outsideServices().attribution.setUser(id);
  }
}

export const appsFlyerAnalytic = new AppsFlyerAnalytic();
