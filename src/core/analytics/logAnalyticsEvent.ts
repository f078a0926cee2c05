import { log } from "@/core/diagnostics/log";
import { type EventParameters, outsideServices } from "@/core/platform/outsideServices";
import { analyticsUserId } from "./analyticsUser";

/**
 * Sends an event to Firebase. Parameters must hold nothing secret, and nothing personal but the player's
 * id.
 */
export function logAnalyticsEvent(name: string, parameters: EventParameters = {}) {
  const userId = analyticsUserId();
  const all = userId ? { ...parameters, user_id: userId } : parameters;
  log("analytics", `${name} ${JSON.stringify(all)}`);
  outsideServices().analytics.logEvent(name, all);
}
