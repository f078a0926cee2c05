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

/** The catalogue's entry for a sport; a placeholder for an unknown id. */
export const sportInfoFor = (sportId: number): SportInfo => sportsById.get(sportId) ?? unknownSport;
