import { siteConfig } from "@/core/config/siteConfig";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import type { GameFields } from "@/core/sport/GameModel";

/**
 * URL of the page that visualises a game. It hides the score, clock and names, which are shown below it.
 */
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
