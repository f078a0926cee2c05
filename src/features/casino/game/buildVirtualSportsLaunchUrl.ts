import { siteConfig } from "@/core/config/siteConfig";
import { depositSentinelUrl } from "@/core/links/gameSentinels";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { gameDeviceType } from "./gameDeviceType";

/** The CMS's key for the whole site of virtual sports, which isn't a game of the catalogue. */
export const virtualSportsKey = "virtual_sports_xqz";

/**
 * The URL that starts the site of virtual sports, or one game of it; for real money once somebody is
 * logged in. It then contains the player's token: use it in the game's frame only.
 */
export function buildVirtualSportsLaunchUrl(gameId: string): string {
  const isSite = gameId === virtualSportsKey;
  const token = currentAuthToken();
  const query = [
    // Without a game, the site expects a space as `gameId`. It's encoded as "%20", since not every page
    // decodes a "+".
    isSite ? "gameId=%20" : new URLSearchParams({ gameId }),
    `devicetypeid=${gameDeviceType}`,
    `isMobile=true&openType=${token ? "real" : "fun"}`,
    `language=${languageCodeFor(isSite ? "long" : "short")}`,
    `${isSite ? "partnerid" : "partnerId"}=${siteConfig().partner.id}`,
    `deposit_url=${depositSentinelUrl}`,
    ...(token ? [`token=${token}`] : []),
  ].join("&");
  const [path, host] = isSite ? (["/", "mvs"] as const) : (["/LaunchGame", "games"] as const);
  return partnerUrl(`${path}?${query}`, host)?.href ?? "";
}
