import { pickForSkin } from "./pickForSkin";

/** What differs between brands in deposits, withdrawals and the history. */
export const walletValues = {
  /** The casino has a balance of its own. */
  get hasCasinoBalance() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** Money moves between the two balances by hand. With one alone it would be lost from sight. */
  get hasTransfers() {
    return pickForSkin(false, { nalvori_am: true });
  },

  /** The player sees the cards and accounts that the backend remembers. */
  get hasSavedWallets() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** What is looked into before a deposit is sent. */
  get depositCheck() {
    return pickForSkin<"none" | "personalId" | "confirmation">("none", {
      gildorvan_nl: "confirmation",
      nolbertiva_pl: "confirmation",
      rivolo_br: "personalId",
    });
  },

  /** Whoever could claim a bonus before a deposit is led to those of its product, not to all. */
  get namesBonusesBeforeDeposit() {
    return pickForSkin(false, { nolbertiva_pl: true });
  },

  /** Players read before they choose a method that they have to prove who they are. */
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

  /** When a withdrawal was ordered, and when it was paid. */
  get showsWithdrawalDates() {
    return pickForSkin(true, { torbelan_de: false });
  },

  /** If a withdrawal is refused to an unverified player, offers them the verification. */
  get leadsFromWithdrawalToVerification() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** One of the methods stands for the player's rewards, which are paid out elsewhere. */
  get paysRewardsByWithdrawal() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** The balance history has a second half: what was paid in and taken out, and the difference. */
  get hasNetDeposits() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },

  /** An empty balance history leads to the deposit. */
  get offersDepositInHistory() {
    return pickForSkin(false, { rivolo: true, rivolo_ca: true });
  },
};
