import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { HigherLimit } from "../MoneyLimits";
import { sayLimit } from "./sayLimit";
import { WaitingLine } from "./WaitingLine";
import { writeLimit } from "./writeLimit";

/** From when another limit takes the place of that in the field. */
export function HigherLimitLabel({ amount, effectDate }: HigherLimit) {
  const date = formatEpochSeconds(effectDate);
  return (
    <WaitingLine
      text={
        amount
          ? sayLimit("HIGHER.AMOUNT", { date, amount: writeLimit(amount) })
          : sayLimit("HIGHER.NONE", { date })
      }
    />
  );
}
