import type { Decimal } from "decimal.js";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { HigherLimit } from "../HigherLimits";
import { sayLimit } from "./sayLimit";
import { WaitingLine } from "./WaitingLine";
import { writeLimit } from "./writeLimit";

interface Props extends HigherLimit {
  readonly write?: (amount: Decimal) => string;
}

/** Says when a higher limit will replace the one in the field. */
export function HigherLimitLabel({ amount, effectDate, write = writeLimit }: Props) {
  const date = formatEpochSeconds(effectDate);
  return (
    <WaitingLine
      text={
        amount
          ? sayLimit("HIGHER.AMOUNT", { date, amount: write(amount) })
          : sayLimit("HIGHER.NONE", { date })
      }
    />
  );
}
