import { siteConfig } from "@/core/config/siteConfig";
import { reportError } from "@/core/diagnostics/reportError";
import {
  type AttributionConsent,
  type EventParameters,
  outsideServices,
} from "@/core/platform/outsideServices";
import { analyticsUserId } from "./analyticsUser";

/** Tells which campaigns bring players, on sites that want to know. */
export class AppsFlyerAnalytic {
  private isReady = false;
  /** What happened before the service was ready, oldest first. */
  private pending: (readonly [name: string, parameters: EventParameters])[] = [];

  /** Never fails. After a failure it can be called again, and nothing is lost. */
  async initialize(consent: AttributionConsent) {
    const { enabled, key } = siteConfig().analytics.appsflyer;
    if (this.isReady || !enabled) return;
    try {
      await outsideServices().attribution.start(key, consent);
    } catch (error) {
      return reportError(error, "attribution");
    }
    for (let next = this.pending.shift(); next; next = this.pending.shift()) {
      await this.sendEvent(...next);
    }
    this.isReady = true;
  }

  async logEvent(name: string, parameters: EventParameters = {}) {
    if (!siteConfig().analytics.appsflyer.enabled) return;
    if (this.isReady) await this.sendEvent(name, parameters);
    else this.pending.push([name, parameters]);
  }

  private async sendEvent(name: string, parameters: EventParameters) {
    const userId = analyticsUserId();
    const all = userId ? { user_id: userId, ...parameters } : parameters;
    try {
      await outsideServices().attribution.logEvent(name, all);
    } catch (error) {
      reportError(error, `attribution event ${name}`);
    }
  }
}

export const appsFlyerAnalytic = new AppsFlyerAnalytic();
