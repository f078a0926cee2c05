import { walletValues } from "@/core/brand/walletValues";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";

/** Most brands have one balance for everything: what is paid into another is lost from sight. */
export const hasCasinoBalance = (): boolean =>
  walletValues.hasCasinoBalance &&
  buildSettings.realMoneyGamingEnabled &&
  siteConfig().casino.enabled;
