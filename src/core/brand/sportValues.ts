import { pickForSkin } from "./pickForSkin";
import { pellavoSportIcons, type SportIcons } from "./sportIcons";

/** What differs between brands on the sport pages. */
export const sportValues = {
  /** The upcoming games open with all regions; the highlights come second. */
  get opensWithAllGames() {
    return pickForSkin(false, { rivolo: true });
  },

  /** The games that the site puts forward are among the highlights. */
  get highlightsPopularMatches() {
    return pickForSkin(false, { rivolo: true });
  },

  /** What each player may like is among the highlights. */
  get highlightsRecommendedMatches() {
    return pickForSkin(true, {});
  },

  /** What most players bet on is among the highlights. */
  get highlightsPopularBets() {
    return pickForSkin(true, {});
  },

  /** Before the live games of each sport stands what most players bet on. */
  get hasPopularLiveTab() {
    return pickForSkin(false, {});
  },

  /** Icons of the brand's own, in place of those that all share. */
  get sportIcons(): SportIcons {
    return pickForSkin<SportIcons>({}, { pellavo_ci: pellavoSportIcons });
  },

  /** On the page of favourites, games and casino games are two tabs. */
  get hasFavoriteTabs() {
    return pickForSkin(true, { pellavo_ci: false });
  },

  /** The hints for bets have colours of the brand's own, and don't move by themselves. */
  get hasOwnHintColors() {
    return pickForSkin(false, { dolvesca: true });
  },
};
