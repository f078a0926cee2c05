import { openLatestMovements } from "@/core/navigation/pageOpeners";

/** What players read while nobody knows what has become of their payment. */
export const unknownPaymentPrompts = {
  deposit: {
    title: "WALLET.DOUBT.DEPOSIT",
    question: "WALLET.DOUBT.DEPOSIT_AGAIN",
    listName: "WALLET.DOUBT.BALANCE_HISTORY",
    openList: openLatestMovements,
  },
  /** Its list belongs to the withdrawals themselves. */
  withdrawal: {
    title: "WALLET.DOUBT.WITHDRAWAL",
    question: "WALLET.DOUBT.WITHDRAWAL_AGAIN",
    listName: "WALLET.DOUBT.WITHDRAWALS",
  },
};
