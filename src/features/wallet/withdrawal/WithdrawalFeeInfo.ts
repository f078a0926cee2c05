import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** The fee for a withdrawal. The backend sends it before anything is paid out. */
export interface WithdrawalFeeInfo {
  readonly commissionPercentage: Decimal;
  /** The amount that the player gets after the fee. */
  readonly transferableAmount: Decimal;
}

/** `undefined` if there's no fee to accept: the answer is then about the withdrawal itself. */
export function readWithdrawalFee(answer: CustomCorvexAnswer): WithdrawalFeeInfo | undefined {
  const read = (name: string) =>
    readAmount(readJsonPath(answer, ["Data", name], "any") as Amount | undefined) ?? new Decimal(0);
  const transferableAmount = read("TransferableAmount");
  if (answer.data.method === "formDraw" || transferableAmount.isZero()) return undefined;
  return { commissionPercentage: read("CommissionPercentage"), transferableAmount };
}
