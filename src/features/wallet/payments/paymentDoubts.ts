/*
 * Gives each payment direction the text keys and the list page for a payment whose outcome is
 * open. The page opens only when `openList` is called, so players can look there before they pay
 * again.
 */
import type { Doubt } from "@/core/backend/MoneyRequest";
import { openPage } from "@/core/navigation/openPage";
import type { PaymentDirection } from "./PaymentSystemModel";

/** What players read while nobody knows what has become of their payment. */
export const paymentDoubts: Readonly<Record<PaymentDirection, Doubt>> = {
  deposit: {
    title: "WALLET.DOUBT.DEPOSIT",
    question: "WALLET.DOUBT.DEPOSIT_AGAIN",
    listName: "WALLET.DOUBT.BALANCE_HISTORY",
    openList: () => openPage("BalanceHistoryPage"),
  },
  withdrawal: {
    title: "WALLET.DOUBT.WITHDRAWAL",
    question: "WALLET.DOUBT.WITHDRAWAL_AGAIN",
    listName: "WALLET.DOUBT.WITHDRAWALS",
    openList: () => openPage("WithdrawalPage"),
  },
};
