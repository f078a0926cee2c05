import { pickForSkin } from "./pickForSkin";
import { pellavoSportIcons, type SportIcons } from "./sportIcons";

/** What differs between brands on the sport pages. */
export const sportValues = {
  /** The list of upcoming games opens with all games, not with the highlights. */
  get opensWithAllGames() {
    return pickForSkin(false, { rivolo: true });
  },

  /** The highlights include popular games, which the site chooses. */
  get highlightsPopularMatches() {
    return pickForSkin(false, { rivolo: true });
  },

  /** The highlights include games recommended to the player. */
  get highlightsRecommendedMatches() {
    return pickForSkin(true, {});
  },

  /** The highlights include popular bets. */
  get highlightsPopularBets() {
    return pickForSkin(true, {});
  },

  /** The live page has a tab with popular bets, before those of the sports. */
  get hasPopularLiveTab() {
    return pickForSkin(false, {});
  },

  /** The brand's own sport icons, in place of those that all brands share. */
  get sportIcons(): SportIcons {
    return pickForSkin<SportIcons>({}, { pellavo_ci: pellavoSportIcons });
  },

  /** The favourites page has separate tabs for sport and casino. */
  get hasFavoriteTabs() {
    return pickForSkin(true, { pellavo_ci: false });
  },

  /**
   * The page with betting hints has fixed colours of the brand, not those of the theme, and its autoplay
   * is off.
   */
  get hasOwnHintColors() {
    return pickForSkin(false, { dolvesca: true });
  },
};
