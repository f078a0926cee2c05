import { openLatestMovements } from "@/core/navigation/pageOpeners";

/** Shown if the outcome of a payment is unknown. */
export const unknownPaymentPrompts = {
  deposit: {
    title: "WALLET.DOUBT.DEPOSIT",
    question: "WALLET.DOUBT.DEPOSIT_AGAIN",
    listName: "WALLET.DOUBT.BALANCE_HISTORY",
    openList: openLatestMovements,
  },
  /** `WithdrawalController` adds `openList`. */
  withdrawal: {
    title: "WALLET.DOUBT.WITHDRAWAL",
    question: "WALLET.DOUBT.WITHDRAWAL_AGAIN",
    listName: "WALLET.DOUBT.WITHDRAWALS",
  },
};
