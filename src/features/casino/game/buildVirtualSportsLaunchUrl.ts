import { siteConfig } from "@/core/config/siteConfig";
import { depositSentinelUrl } from "@/core/links/gameSentinels";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { gameDeviceType } from "./gameDeviceType";

/** Not a game but a whole site of them, which stands in the catalogue under this id. */
export const virtualSportsKey = "virtual_sports_xqz";

/**
 * Where virtual sports start, or one game of them: for real money once somebody is logged in. As the
 * token stands in it then, it belongs into the game's frame and nowhere else.
 */
export function buildVirtualSportsLaunchUrl(gameId: string): string {
  const isSite = gameId === virtualSportsKey;
  const token = currentAuthToken();
  const query = [
    // The site wants a blank there. Not every page reads one from a "+".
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
