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
  /** Whose it is. A guest's belongs to whoever logs in after it. */
  readonly userId: string;
}

/** Tells which campaigns bring players, on sites that want to know. */
export class AppsFlyerAnalytic {
  private isReady = false;
  private userId = "";
  /** Who the service takes the player for. */
  private toldId = "";
  /** What happened before the service was ready, oldest first. */
  private pending: PendingEvent[] = [];

  /** Never fails. After a failure it can be called again, and nothing is lost. */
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
    // They may have come, or gone, while the last events left.
    this.tellUser(this.userId);
    watchDeviceToken((token) => attribution.setPushToken(token));
  }

  /** Whose events follow; without an id, nobody's. */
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
