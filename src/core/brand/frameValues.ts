import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in around their pages: app bar, menu, login. */
export const frameValues = {
  /** Players log in on the partner's own web page. */
  get usesExternalLogin() {
    return pickForSkin(false, { orventesk_se: true });
  },

  /** Under the balance stand the free bets, not all bonuses. */
  get showsFreebets() {
    return pickForSkin(false, { sarvodim_bg: true });
  },

  /** What stands before the cents of the balance. */
  get balanceDecimalMark() {
    return pickForSkin(".", { torbelan_de: "," });
  },

  get hasSportFavorites() {
    return pickForSkin(true, { gildorvan_nl: false });
  },

  get hasTournamentsInMenu() {
    return pickForSkin(true, { mirvanto_it: false });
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
