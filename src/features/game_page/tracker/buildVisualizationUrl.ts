import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import type { GameFields } from "@/core/sport/GameModel";

/** The page that shows how the game goes. Score, clock and names stand below it already. */
export function buildVisualizationUrl({
  id,
  team1Name,
  team2Name,
}: Pick<GameFields, "id" | "team1Name" | "team2Name">): string {
  const { url, provider, partner, token } = siteConfig().features.animation.animationVisualization;
  const query = {
    provider,
    partner,
    lang: languageCodeFor("animations"),
    statistic: false,
    timer: false,
    score: false,
    team_names: false,
    token,
    teamNames: JSON.stringify([team1Name, team2Name]),
  };
  const pairs = Object.entries(query).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${url}/${id}?${pairs.join("&")}`;
}
