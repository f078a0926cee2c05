import type { JsonObject } from "@/core/backend/protocol";
import { sportValues } from "@/core/brand/sportValues";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentUserId } from "@/core/session/currentUserId";

/** The page with hints for all games. `undefined` if neither the build nor the partner has one. */
export const hintsUrl = (): URL | undefined =>
  webPlaces.dudInsightsUrl ? new URL("/", webPlaces.dudInsightsUrl) : partnerUrl("/", "hints");

/**
 * The message that opens a game on the page with hints. Fields that the page can find out itself stay
 * empty.
 */
export function buildOpenGame(gameId: number): JsonObject {
  const { partner, corvex } = siteConfig();
  const data = {
    skin_id: `${partner.id}`,
    corvex_url: corvex.url,
    id: `${gameId}`,
    team1_name: "",
    team2_name: "",
    date: "",
    sport: "",
    competition: "",
    lang: languageCodeFor("short"),
    eventIds: "",
    partnerID: "",
    platform: "Pellavor",
    disable_autoplay: sportValues.hasOwnHintColors,
    clientId: currentUserId() || "undefined_app",
  };
  return { action: "open_game", data };
}

/** The message with the outcomes in the slip, as comma-separated ids. */
export const buildBetslipChange = (activeselections: string): JsonObject => ({
  action: "betslipChange",
  data: { activeselections },
});
