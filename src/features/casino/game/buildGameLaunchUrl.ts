import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import {
  depositSentinelUrl,
  exitSentinelUrl,
  switchToRealSentinelUrl,
} from "@/core/links/gameSentinels";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import type { CasinoGameLaunch } from "@/core/navigation/pages";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { gameDeviceType } from "./gameDeviceType";

interface Launch extends Pick<CasinoGameLaunch, "gameId" | "mode"> {
  /** URL of the partner's logo, which some games show while they load. */
  readonly logo: string;
}

/**
 * The URL that starts a casino game; empty if the partner has no site. For real money it contains the
 * player's token: use it in the game's frame only, never in arguments, stores, logs or errors.
 */
export function buildGameLaunchUrl({ gameId, mode, logo }: Launch): string {
  const query = [
    `partnerId=${siteConfig().partner.id}`,
    // Escaped, since the id may come from a link and hold any text.
    new URLSearchParams({ gameId }),
    `devicetypeid=${gameDeviceType}`,
    `language=${languageCodeFor("short")}`,
    `openType=${buildSettings.realMoneyGamingEnabled ? mode : "fun"}`,
    // Game providers use different names for this parameter.
    `deposit_iframe_url=${depositSentinelUrl}`,
    `depositURL=${depositSentinelUrl}`,
    `deposit_url=${depositSentinelUrl}`,
    `lobbyurl=${exitSentinelUrl}`,
    `exitURL=${exitSentinelUrl}`,
    "isMobile=true",
    `open_game=${switchToRealSentinelUrl}`,
    "realModeSwitcher=1",
    // Unescaped, these would end the parameter, and cut off the token.
    `logoSource=${logo.replace(/[&#]/g, encodeURIComponent)}`,
    ...(mode === "real" ? [`token=${currentAuthToken()}`] : []),
  ];
  return partnerUrl(`/LaunchGame?${query.join("&")}`, "games")?.href ?? "";
}
