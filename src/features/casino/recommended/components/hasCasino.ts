import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";

/** Whether games of the casino may stand among others. */
export const hasCasino = (): boolean =>
  buildSettings.realMoneyGamingEnabled && siteConfig().casino.enabled;
