import type { SportInfo } from "./SportInfo";
import { sportCatalog } from "./sportCatalog";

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

/** A placeholder for an id that the catalogue doesn't have. */
export const sportInfoFor = (sportId: number): SportInfo => sportsById.get(sportId) ?? unknownSport;
