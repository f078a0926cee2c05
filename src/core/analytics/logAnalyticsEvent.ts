import { log } from "@/core/diagnostics/log";

export type AnalyticsParameters = Readonly<Record<string, string | number | boolean>>;

/** Tells the analytics services what the player did; nothing secret, nothing personal. */
export function logAnalyticsEvent(name: string, parameters: AnalyticsParameters = {}) {
  log("analytics", `${name} ${JSON.stringify(parameters)}`);
}
