import { pickForSkin } from "./pickForSkin";

/** What differs between brands where players protect themselves: limits, breaks, reminders. */
export const limitValues = {
  /**
   * The forms for limits show one period at a time. If the site configuration has
   * `singlePeriodSelection`, a new limit also ends those for other periods.
   */
  get singlePeriodLimitsSkin() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** Players' limits for bets are whole amounts, rounded up. */
  get roundUpDudLimits() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** Players limit their playing time for one period at a time. */
  get sessionLimitPeriodPicker() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** A third-party service counts how long the player has played. */
  get usesOutsidePlayerActivity() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** A third-party assistant reviews each new deposit limit. */
  get externalDepositLimits() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** The form for limits on playing time doesn't check them: only the backend does. */
  get lenientSessionLimitForm() {
    return pickForSkin(false, { mirvanto_it: true });
  },

  /** Doesn't ask whether to stay logged in when the session's time is over. */
  get noSessionExpiryTimer() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  /** The dialog that asks whether to stay logged in also leads to help and to the bets. */
  get extendedSessionExpiredDialog() {
    return pickForSkin(false, { gildorvan_nl: true });
  },

  /** Every page has a button for a break of one day. */
  get hasBreakButton() {
    return pickForSkin(false, { torbelan_de: true });
  },

  /** After the login, shows what is left of the player's limits, and warns when half of one is used. */
  get limitPopupsEnabled() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  /**
   * For a break, offers only the periods for which the site configuration names an exclusion type, if it
   * does so for any.
   */
  get timeOutExclusionTypeOptions() {
    return pickForSkin(false, { rivolo_pt: true });
  },

  /** The page on self-exclusion only explains how to get it. Players can't request it in the app. */
  get policyOnlySelfExclusionPage() {
    return pickForSkin(false, { orventesk_dk: true });
  },
};
