import { dudInsightsAbSwitch } from "@/core/settings/abTestSwitches";
import { siteConfig } from "./siteConfig";

/** Whether players get hints for bets on live games. */
export function isDudInsightsEnabledForLive(): boolean {
  const { enabled, live } = siteConfig().features.dudInsight;
  return enabled && live.enabled && dudInsightsAbSwitch();
}
