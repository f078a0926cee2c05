import { pickForSkin } from "./pickForSkin";

/** What differs between brands in popups and advertising. */
export const noticeValues = {
  /** A popup asks every player to prove who they are, until they have. */
  get hasVerificationPopup() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** Players allow advertising for the casino by itself. */
  get showsCasinoConsents() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** Advertising may come as a push message. */
  get showsPushChannel() {
    return pickForSkin(true, { gildorvan_nl: false });
  },

  /** Advertising may come to the player's inbox. */
  get showsInternalMessageChannel() {
    return pickForSkin(true, { gildorvan_nl: false, torbelan_de: false, mirvanto_it: false });
  },

  /** Players read into which wallet their cashback went. */
  get showsCashbackWallet() {
    return pickForSkin(true, { orventesk_se: false });
  },

  /** The popup about advertising speaks of preferences in its title. */
  get namesConsentPreferences() {
    return pickForSkin(false, { orventesk_se: true });
  },
};
