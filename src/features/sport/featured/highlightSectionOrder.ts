/*
 * Lists the sections of the sport highlights in the order in which they are shown, which is that
 * of `all`. The type of the ids is derived from the same array, so a new section is added there.
 */
import { sportValues } from "@/core/brand/sportValues";

const all = [
  "editorsButtons",
  "myTeams",
  "popularCompetitions",
  "popularMatches",
  "recommendedMatches",
  "nationalEvents",
  "upcomingEvents",
  "todayGames",
  "boostedOdds",
  "multipleOfTheDay",
  "popularBets",
] as const;

export type HighlightSectionId = (typeof all)[number];

/** The sections of the highlights in order, as far as the brand has them. */
export function highlightSectionOrder(): readonly HighlightSectionId[] {
  const { highlightsPopularMatches, highlightsRecommendedMatches, highlightsPopularBets } =
    sportValues;
  const switches: { readonly [Id in HighlightSectionId]?: boolean } = {
    popularMatches: highlightsPopularMatches,
    recommendedMatches: highlightsRecommendedMatches,
    popularBets: highlightsPopularBets,
  };
  // A section without a switch, or whose switch is undefined, is kept; only an explicit `false`
  // removes it.
  return all.filter((id) => switches[id] ?? true);
}
