import { frameValues } from "@/core/brand/frameValues";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";

/** Most brands have one balance for everything: what is paid into another is lost from sight. */
export const hasCasinoBalance = (): boolean =>
  frameValues.hasCasinoBalance &&
  buildSettings.realMoneyGamingEnabled &&
  siteConfig().casino.enabled;
