import { pickForSkin } from "./pickForSkin";

/** Whatever brands differ in when they tell players something. */
export const noticeValues = {
  /** A popup asks every player to prove who they are, until they have. */
  get hasVerificationPopup() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** The popup about advertising speaks of preferences in its title. */
  get namesConsentPreferences() {
    return pickForSkin(false, { orventesk_se: true });
  },
};
