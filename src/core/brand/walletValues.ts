import { pickForSkin } from "./pickForSkin";

/** What differs between brands in deposits, withdrawals and the history. */
export const walletValues = {
  /** Players have a separate balance for the casino. */
  get hasCasinoBalance() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** Players can transfer money between the two balances. Needs `hasCasinoBalance`. */
  get hasTransfers() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** The wallet has a tab with the player's saved cards and accounts. */
  get hasSavedWallets() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /**
   * The check before a deposit. "personalId": players must have entered their personal id.
   * "confirmation": only verified players can deposit, and have to confirm it. They have to confirm
   * withdrawals, too.
   */
  get depositCheck() {
    return pickForSkin<"none" | "personalId" | "confirmation">("none", {
      gildorvan_nl: "confirmation",
      nolbertiva_pl: "confirmation",
      rivolo_br: "personalId",
    });
  },

  /**
   * When a bonus could be claimed before a deposit, the alert about it has separate buttons for sport
   * and casino bonuses, not one for all.
   */
  get namesBonusesBeforeDeposit() {
    return pickForSkin(false, { nolbertiva_pl: true });
  },

  /**
   * Tells unverified players before they choose a withdrawal method that they have to verify their
   * identity.
   */
  get showsWithdrawalVerification() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** Shows the amount that must still be wagered before a withdrawal. */
  get showsUnplayedAmount() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** Shows the fee for withdrawing an amount that hasn't been wagered. */
  get showsUnplayedFee() {
    return pickForSkin(false, { plandoviro: true });
  },

  /** Shows when a withdrawal was requested, and when it was paid. */
  get showsWithdrawalDates() {
    return pickForSkin(true, { torbelan_de: false });
  },

  /** If a withdrawal is refused to an unverified player, offers them the verification. */
  get leadsFromWithdrawalToVerification() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** One withdrawal method leads to the player's rewards, which are paid out there. */
  get paysRewardsByWithdrawal() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** The balance history has a second tab with net deposits: deposits less withdrawals. */
  get hasNetDeposits() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** An empty balance history has a button to the deposit. */
  get offersDepositInHistory() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },
};
