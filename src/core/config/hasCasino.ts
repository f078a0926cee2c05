import { buildSettings } from "./buildSettings";
import { siteConfig } from "./siteConfig";

/** Whether the player may see the casino. A remote flag can switch it off for some players. */
export const hasCasino = (): boolean =>
  buildSettings.realMoneyGamingEnabled && siteConfig().casino.enabled;
