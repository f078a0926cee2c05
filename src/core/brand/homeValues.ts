import { pickForSkin } from "./pickForSkin";

/** What differs between brands on the home page. */
export const homeValues = {
  /** "Play only if you are 18 or older", above the logos at the end. */
  get showsAgeNote() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true, mirvanto_it: true });
  },

  /** The text key of the licence notice, where the law requires one. */
  get licenceText() {
    return pickForSkin("", { pellavo_ci: "TOP.FOOTER_LICENSE_TEXT_PELLAVO_CI" });
  },

  /** Banners show prices one below the other, not side by side. */
  get stacksBannerOdds() {
    return pickForSkin(false, { fenquilo: true });
  },

  /** The home page shows the menu of buttons from the CMS. */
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

  /** Shows how much players have given to charity, beside the jackpots. */
  get showsWeCare() {
    return pickForSkin(false, { rivolo: true });
  },

  /** Shows stories even if the site configuration disables them. */
  get alwaysShowsStories() {
    return pickForSkin(false, { rivolo_ca: true });
  },

  /** Shows recommended games on the home page, if the site enables them. */
  get recommendsMatches() {
    return pickForSkin(true, {});
  },

  /** Recommends the games that the site promotes to everybody, in place of each player's own. */
  get recommendsPromotedGames() {
    return pickForSkin(false, { fenquilo_mx: true });
  },

  /** Shows a row with the first games of the casino's catalogue. */
  get showsTopCasinoGames() {
    return pickForSkin(true, { orventesk_dk: false, orventesk_se: false });
  },

  /** Top games name the region of their competition, too. */
  get namesRegionOfTopGames() {
    return pickForSkin(false, { fenquilo_mx: true });
  },
};
