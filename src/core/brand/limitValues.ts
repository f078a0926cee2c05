import { pickForSkin } from "./pickForSkin";

/** What differs between brands where players protect themselves: limits, breaks, reminders. */
export const limitValues = {
  /**
   * Players set a limit for one period at a time. If the site configuration also says so, that ends the
   * limits for other periods.
   */
  get singlePeriodLimitsSkin() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Bets are limited to whole amounts. */
  get roundUpDudLimits() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** How long one plays is limited for one period at a time. */
  get sessionLimitPeriodPicker() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Another company knows how long the player has played. */
  get usesOutsidePlayerActivity() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** An assistant of another company looks at each new deposit limit. */
  get externalDepositLimits() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** The backend alone judges how the limits of the playing time go together. */
  get lenientSessionLimitForm() {
    return pickForSkin(false, { mirvanto_it: true });
  },

  /** Nobody is asked whether to stay logged in when the session's time is over. */
  get noSessionExpiryTimer() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  /** The dialog that asks so also leads to help and to the bets. */
  get extendedSessionExpiredDialog() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** A break of a day is one tap away, on every page. */
  get hasBreakButton() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** After the login players see what is left of their limits, and are warned when half of one is used. */
  get limitPopupsEnabled() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  /** The backend has an exclusion type for each length of a break. */
  get timeOutExclusionTypeOptions() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  /** Who wants to be excluded reads how, and can't ask for it in the app. */
  get policyOnlySelfExclusionPage() {
    return pickForSkin(false, { orventesk_dk: true });
  },
};
