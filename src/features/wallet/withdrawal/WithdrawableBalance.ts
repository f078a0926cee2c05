import type { Decimal } from "decimal.js";
import type { JsonObject } from "@/core/backend/protocol";
import { type Amount, readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";

/** How much of the balance can be withdrawn. Missing values mean no limit besides the balance. */
export interface WithdrawableBalance {
  readonly limit?: Decimal;
  /** The part of the balance that has to be wagered before it can be withdrawn without a fee. */
  readonly unplayedAmount?: Decimal;
  /** The fee for withdrawing `unplayedAmount` now; `feePercentage` is the same in percent. */
  readonly unplayedFee?: Decimal;
  readonly feePercentage?: Decimal;
}

export function readWithdrawableBalance({ details }: JsonObject): WithdrawableBalance {
  const found = isJsonObject(details) ? details : {};
  const read = (name: string) => readAmount(found[name] as Amount | undefined);
  return {
    limit: read("Limit"),
    unplayedAmount: read("UnplayedAmount"),
    unplayedFee: read("UnplayedFee"),
    feePercentage: read("FeePercentage"),
  };
}
