import { pickForSkin } from "./pickForSkin";

/**
 * What differs between brands all over the app, such as the format of amounts. Each value is named after
 * what it decides: no code outside this folder knows a brand's name.
 */
export const brandValues = {
  /** € 10.00 in place of 10.00 €. */
  get currencySymbolFirst() {
    return pickForSkin(false, { rivolo_ca: true, gildorvan_nl: true });
  },

  /** 1 234,50 in place of 1234.50. */
  get groupedDecimalAmounts() {
    return pickForSkin(false, { torbelan_de: true, torbelan_at: true, rustevolan_ua: true });
  },

  /** The decimal separator. */
  get decimalMark() {
    return brandValues.groupedDecimalAmounts ? "," : ".";
  },

  get wholeAmountStakesOnly() {
    return pickForSkin(false, { pellavo_cm: true });
  },

  /** $ 10 in place of 10 $, where a stake is entered. */
  get currencySymbolBeforeStake() {
    return pickForSkin(false, { rivolo_ca: true });
  },

  /** Calendars leave the days before and after a month out. */
  get hideOtherMonthDays() {
    return pickForSkin(false, { mirvanto_it: true });
  },

  /** Language codes for Romanian. A brand with its own Romanian texts has them under other codes. */
  get romanianCodes() {
    return pickForSkin({ short: "ro", long: "ron" }, { rivolo_ro: { short: "rv", long: "rov" } });
  },

  /**
   * Players also have to be verified by the national identity service. Until then, they can't bet on
   * sport.
   */
  get needsNationalIdentityCheck() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** Casino games take real money from verified players only. */
  get verifiesCasinoPlayers() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** States of the identity check by video in which the player still has to act. */
  get videoIdentityPendingStates(): readonly number[] {
    return pickForSkin([5], { torbelan_de: [4, 5] });
  },

  /** Whether a login that waits for its second factor can continue after a reconnect. */
  get restoresTwoFactorStep() {
    return pickForSkin(true, { orventesk_dk: false });
  },
};
