import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import {
  type AttributionConsent,
  type EventParameters,
  outsideServices,
} from "@/core/platform/outsideServices";
import { watchDeviceToken } from "@/core/platform/pushMessages";

/** Tells which campaigns bring players, on sites that want to know. */
export class AppsFlyerAnalytic {
  private isReady = false;
  private userId = "";
  /** What happened before the service was ready, oldest first. */
  private pending: (readonly [name: string, parameters: EventParameters])[] = [];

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
    if (this.userId) attribution.setUser(this.userId);
    for (let next = this.pending.shift(); next; next = this.pending.shift()) {
      await this.sendEvent(...next);
    }
    this.isReady = true;
    watchDeviceToken((token) => attribution.setPushToken(token));
  }

  /** Whose events follow; without an id, nobody's. */
  setUserId(id = "") {
    if (id === this.userId) return;
    this.userId = id;
    if (this.isReady) outsideServices().attribution.setUser(id);
  }

  async logEvent(name: string, parameters: EventParameters = {}) {
    if (!siteConfig().analytics.appsflyer.enabled) return;
    if (this.isReady) await this.sendEvent(name, parameters);
    else this.pending.push([name, parameters]);
  }

  private async sendEvent(name: string, parameters: EventParameters) {
    const all = this.userId ? { user_id: this.userId, ...parameters } : parameters;
    try {
      await outsideServices().attribution.logEvent(name, all);
    } catch (error) {
      reportError(error, `attribution event ${name}`);
    }
  }
}

export const appsFlyerAnalytic = new AppsFlyerAnalytic();
