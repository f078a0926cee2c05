import { pickForSkin } from "./pickForSkin";

/** What differs between brands on the home page. */
export const homeValues = {
  /** "Play only if you are 18 or older", above the logos at the end. */
  get showsAgeNote() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true, mirvanto_it: true });
  },

  /** The key of the licence's own words, where players have to see them. */
  get licenceText() {
    return pickForSkin("", { pellavo_ci: "TOP.FOOTER_LICENSE_TEXT_PELLAVO_CI" });
  },

  /** Prices stand one below the other on banners. */
  get stacksBannerOdds() {
    return pickForSkin(false, { fenquilo: true });
  },

  /** The site's editors put buttons on the home page. */
  get hasHomeButtons() {
    return pickForSkin(true, {
      dolvesca_es: false,
      mirvanto_it: false,
      nolbertiva_pl: false,
      orventesk_dk: false,
      orventesk_se: false,
      torbelan_de: false,
    });
  },

  /** A button of the home page leads to the loyalty programme. */
  get hasLoyaltyButton() {
    return pickForSkin(false, { rivolo_pt: true, nalvori_am: true });
  },

  /** Beside the jackpots stands what players have given to a good cause. */
  get showsWeCare() {
    return pickForSkin(false, { rivolo: true });
  },

  /** Stories are there, whatever the site's settings say. */
  get alwaysShowsStories() {
    return pickForSkin(false, { rivolo_ca: true });
  },

  /** Games that the player may like are on the home page, if the site wants them there. */
  get recommendsMatches() {
    return pickForSkin(true, {});
  },

  /** In place of what the backend suggests to each player, all get the games that the site promotes. */
  get recommendsPromotedGames() {
    return pickForSkin(false, { fenquilo_mx: true });
  },

  /** The first games of the casino's catalogue have a row of their own. */
  get showsTopCasinoGames() {
    return pickForSkin(true, { orventesk_dk: false, orventesk_se: false });
  },

  /** Top games name the region of their competition, too. */
  get namesRegionOfTopGames() {
    return pickForSkin(false, { fenquilo_mx: true });
  },
};
