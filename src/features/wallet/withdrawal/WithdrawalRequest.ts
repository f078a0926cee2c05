import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { at, flag, group, integer, list, text, type ValueOf } from "@/core/parsing/kinds";
import { listOfReadable, money } from "@/core/parsing/readEach";

const request = {
  id: integer(),
  /** Both in seconds since 1970. */
  date: integer(),
  paidTime: integer(),
  status: integer(2),
  amount: money,
  paymentSystemName: text(),
  /** The player can still take it back. */
  isCancelable: flag(),
};

/** The player wanted it no longer. */
export const takenBackStatus = -1;

/** Money that the player wants paid out, and how far it is. */
export type WithdrawalRequest = ValueOf<typeof request>;

const answer = group({
  resultStatus: text(),
  requests: at("withdrawal_requests.request", listOfReadable(list(request))),
});

/** Fails where the answer is no list: that must not look as if there were no requests. */
export function readWithdrawalRequests({ data }: CustomCorvexAnswer): readonly WithdrawalRequest[] {
  const { resultStatus, requests } = answer(data, "withdrawals");
  if (resultStatus !== "OK") throw new TypeError("The list of withdrawals isn't there.");
  return requests;
}
