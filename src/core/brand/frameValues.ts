import { pickForSkin } from "./pickForSkin";

/** What differs between brands around the pages: app bar, menu, login. */
export const frameValues = {
  /** Players log in and register on a web page of the partner, not in a form of the app. */
  get usesExternalLogin() {
    return pickForSkin(false, { orventesk_se: true });
  },

  /** Shows only free bets below the balance, not all bonuses. */
  get showsFreebets() {
    return pickForSkin(false, { sarvodim_bg: true });
  },

  get hasSportFavorites() {
    return pickForSkin(true, { gildorvan_nl: false });
  },

  get hasTournamentsInMenu() {
    return pickForSkin(true, { mirvanto_it: false });
  },

  get hasStatisticsInMenu() {
    return pickForSkin(false, { rivolo: true, rustevolan: true });
  },

  /** The edition of the statistics site, as its URL names it. */
  get statisticsEdition() {
    return pickForSkin("Kovimet", { rustevolan: "KovimetV2" });
  },

  /** By law, a banner on all pages leads to the national information for players. */
  get informsPlayers() {
    return pickForSkin(false, { pellavo_ci: true });
  },

  /** A banner on all pages leads to the regulator's list of licences. */
  get showsRegulator() {
    return pickForSkin(false, { hespruvio_gr: true });
  },

  get hasSaferGamblingInMenu() {
    return pickForSkin(false, { rivolo_ca: true });
  },

  /** The menu opens the promotions at the popular ones. */
  get opensPopularPromotions() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  get showsSocialLinksToGuests() {
    return pickForSkin(true, { orventesk_dk: false });
  },
};
