import { isDudInsightsEnabled } from "./isDudInsightsEnabled";
import { siteConfig } from "./siteConfig";

/** Whether players get hints for bets on live games. */
export const isDudInsightsEnabledForLive = (): boolean =>
  isDudInsightsEnabled() && siteConfig().features.dudInsight.live.enabled;
