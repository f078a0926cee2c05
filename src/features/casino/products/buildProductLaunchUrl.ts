import { siteConfig } from "@/core/config/siteConfig";
import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { gameDeviceType } from "../game/gameDeviceType";

/** Products that are one game, by the ids of these. */
const gameIds = { poker: 28, predictor: 525 };

/** The poker tables know no way out of their own. */
const exits = [
  `depositURL=${depositSentinelUrl}`,
  `deposit_url=${depositSentinelUrl}`,
  `lobbyurl=${exitSentinelUrl}`,
  `exitURL=${exitSentinelUrl}`,
];

/**
 * Where the product starts, always for real money; empty where the partner has no site. The player's
 * token stands in it: it's for the frame alone.
 */
export function buildProductLaunchUrl(product: keyof typeof gameIds): string {
  const query = [
    `partnerId=${siteConfig().partner.id}`,
    `gameId=${gameIds[product]}`,
    "isMobile=true",
    `devicetypeid=${gameDeviceType}`,
    `language=${languageCodeFor("short")}`,
    "openType=real",
    ...(product === "poker" ? [] : exits),
    `token=${currentAuthToken()}`,
  ];
  return partnerUrl(`/LaunchGame?${query.join("&")}`, "games")?.href ?? "";
}
