import { pickForSkin } from "./pickForSkin";
import { pellavoSportIcons, type SportIcons } from "./sportIcons";

/** What differs between brands on the sport pages. */
export const sportValues = {
  /** The upcoming games open with all regions; the highlights come second. */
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

  /** The brand's own icons, in place of those that all brands share. */
  get sportIcons(): SportIcons {
    return pickForSkin<SportIcons>({}, { pellavo_ci: pellavoSportIcons });
  },

  /** The favourites page has separate tabs for sport and casino. */
  get hasFavoriteTabs() {
    return pickForSkin(true, { pellavo_ci: false });
  },

  /** The page with betting hints uses the brand's own colours, and has autoplay disabled. */
  get hasOwnHintColors() {
    return pickForSkin(false, { dolvesca: true });
  },
};
