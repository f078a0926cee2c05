import { siteConfig } from "@/core/config/siteConfig";
import { depositSentinelUrl, exitSentinelUrl } from "@/core/links/gameSentinels";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { gameDeviceType } from "../game/gameDeviceType";

/** Game ids of products that consist of one game. */
const gameIds = { poker: 28, predictor: 525 };

/**
 * URLs that a product opens to leave or to deposit: the frame intercepts them. The poker tables don't
 * support them.
 */
const exits = [
  `depositURL=${depositSentinelUrl}`,
  `deposit_url=${depositSentinelUrl}`,
  `lobbyurl=${exitSentinelUrl}`,
  `exitURL=${exitSentinelUrl}`,
];

/**
 * The URL that starts a product, always for real money; empty if the partner has no site. It contains
 * the player's token: use it in the frame only.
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
