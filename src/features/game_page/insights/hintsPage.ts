import type { JsonObject } from "@/core/backend/protocol";
import { sportValues } from "@/core/brand/sportValues";
import { siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { partnerUrl } from "@/core/links/partnerUrl";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import { currentUserId } from "@/core/session/currentUserId";

/** The page with the hints of all games. Nothing where the build knows none, and the partner has no site. */
export const hintsUrl = (): URL | undefined =>
  webPlaces.dudInsightsUrl ? new URL("/", webPlaces.dudInsightsUrl) : partnerUrl("/", "hints");

/** Opens a game there. What the page can find out by itself stays empty. */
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

/** Tells which outcomes are in the slip: their ids with commas between them. */
export const buildBetslipChange = (activeselections: string): JsonObject => ({
  action: "betslipChange",
  data: { activeselections },
});
