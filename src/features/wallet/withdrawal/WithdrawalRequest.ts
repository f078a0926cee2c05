import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, boolean, type Infer, integer, list, object, text } from "@/core/parsing/schemas";

const request = {
  id: integer(),
  /** Both in seconds since 1970. */
  date: integer(),
  paidTime: integer(),
  status: integer(2),
  amount: money,
  paymentSystemName: text(),
  isCancelable: boolean(),
};

/** The player has cancelled it. */
export const cancelledStatus = -1;

/** A withdrawal that the player has requested, with its status. */
export type WithdrawalRequest = Infer<typeof request>;

const answer = object({
  resultStatus: text(),
  requests: at("withdrawal_requests.request", lenientList(list(request))),
});

/** Throws if the answer contains no list: it must not look as if there were no requests. */
export function readWithdrawalRequests({ data }: CustomCorvexAnswer): readonly WithdrawalRequest[] {
  const { resultStatus, requests } = answer(data, "withdrawals");
  if (resultStatus !== "OK") throw new TypeError("The list of withdrawals isn't there.");
  return requests;
}
