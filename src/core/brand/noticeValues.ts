import { pickForSkin } from "./pickForSkin";

/** What differs between brands in popups and advertising. */
export const noticeValues = {
  /** A popup asks every player to prove who they are, until they have. */
  get hasVerificationPopup() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** Players allow advertising for the casino and for sport separately. */
  get showsCasinoConsents() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** Players can choose to get advertising as push messages. */
  get showsPushChannel() {
    return pickForSkin(true, { gildorvan_nl: false });
  },

  /** Players can choose to get advertising in the app's inbox. */
  get showsInternalMessageChannel() {
    return pickForSkin(true, { gildorvan_nl: false, torbelan_de: false, mirvanto_it: false });
  },

  /** Tells players which wallet got their cashback. */
  get showsCashbackWallet() {
    return pickForSkin(true, { orventesk_se: false });
  },

  /** The popup that asks for consent to advertising has "preferences" in its title. */
  get namesConsentPreferences() {
    return pickForSkin(false, { orventesk_se: true });
  },
};
