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
  /** The partner's, which some games show while they load. */
  readonly logo: string;
}

/**
 * Where a casino game starts; empty where the partner has no site. For real money the player's token
 * stands in it: it belongs into the game's frame, and into no argument, store, log or error.
 */
export function buildGameLaunchUrl({ gameId, mode, logo }: Launch): string {
  const query = [
    `partnerId=${siteConfig().partner.id}`,
    // Links name games, too, and an id may be any text.
    new URLSearchParams({ gameId }),
    `devicetypeid=${gameDeviceType}`,
    `language=${languageCodeFor("short")}`,
    `openType=${buildSettings.realMoneyGamingEnabled ? mode : "fun"}`,
    // The makers of games have never agreed on a name for any of these.
    `deposit_iframe_url=${depositSentinelUrl}`,
    `depositURL=${depositSentinelUrl}`,
    `deposit_url=${depositSentinelUrl}`,
    `lobbyurl=${exitSentinelUrl}`,
    `exitURL=${exitSentinelUrl}`,
    "isMobile=true",
    `open_game=${switchToRealSentinelUrl}`,
    "realModeSwitcher=1",
    `logoSource=${logo}`,
    ...(mode === "real" ? [`token=${currentAuthToken()}`] : []),
  ];
  return partnerUrl(`/LaunchGame?${query.join("&")}`, "games")?.href ?? "";
}
