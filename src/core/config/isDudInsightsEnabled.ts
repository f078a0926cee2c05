import { dudInsightsAbSwitch } from "@/core/settings/abTestSwitches";
import { siteConfig } from "./siteConfig";

/** Whether players get hints for bets. */
export const isDudInsightsEnabled = (): boolean =>
  siteConfig().features.dudInsight.enabled && dudInsightsAbSwitch();
