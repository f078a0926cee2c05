import { pickForSkin } from "./pickForSkin";

/** What differs between brands around the pages: app bar, menu, login. */
export const frameValues = {
  /** Players log in on the partner's own web page. */
  get usesExternalLogin() {
    return pickForSkin(false, { orventesk_se: true });
  },

  /** Under the balance stand the free bets, not all bonuses. */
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

  /** By this word the statistics service tells its editions apart. */
  get statisticsEdition() {
    return pickForSkin("Kovimet", { rustevolan: "KovimetV2" });
  },

  /** The law wants the national service for players at the top of all pages. */
  get informsPlayers() {
    return pickForSkin(false, { pellavo_ci: true });
  },

  /** All pages lead to the regulator's list of licences. */
  get showsRegulator() {
    return pickForSkin(false, { hespruvio_gr: true });
  },

  get hasSaferGamblingInMenu() {
    return pickForSkin(false, { rivolo_ca: true });
  },

  /** From the menu, promotions open at the popular ones. */
  get opensPopularPromotions() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  get showsSocialLinksToGuests() {
    return pickForSkin(true, { orventesk_dk: false });
  },
};
