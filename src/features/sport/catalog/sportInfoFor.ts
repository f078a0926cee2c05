/*
 * Looks sports up in a map built once from the catalogue, with a neutral entry for ids that it
 * lacks.
 */
import type { AppColors } from "@/core/theme/computeColors";
import type { SportInfo } from "./SportInfo";
import { sportCatalog } from "./sportCatalog";
import { sportColor } from "./sportColor";

const unknownSport: SportInfo = {
  id: undefined,
  name: "",
  alias: undefined,
  icon: "otherSports",
  hasLiveVisual: false,
  hasLiveAnimation: false,
  topGamesImage: undefined,
  swipeCardImage: undefined,
  swipeCardVariants: 0,
};

const sportsById = new Map(sportCatalog.map((sport) => [sport.id, sport]));

/** A sport by its id, with its accent colour when the theme's colours are given. */
export function sportInfoFor(sportId: number, colors?: AppColors): SportInfo {
  const sport = sportsById.get(sportId);
  // Returned even if colours are given, so an unknown sport has no accent colour.
  if (!sport) return unknownSport;
  // The copy leaves the shared catalogue entry unchanged, but is a new object on each call.
  return colors ? { ...sport, color: sportColor(colors, sportId) } : sport;
}
