/*
 * Builds one translated sentence about a limit that takes effect later and hands it to
 * WaitingLine. The date is part of both sentences.
 */
import type { Decimal } from "decimal.js";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { HigherLimit } from "../HigherLimits";
import { formatLimit } from "./formatLimit";
import { sayLimit } from "./sayLimit";
import { WaitingLine } from "./WaitingLine";

interface Props extends HigherLimit {
  readonly format?: (amount: Decimal) => string;
}

/** Says when a higher limit will replace the one in the field. */
export function HigherLimitLabel({ amount, effectDate, format = formatLimit }: Props) {
  const date = formatEpochSeconds(effectDate);
  // A Decimal is an object, so an amount of 0 is still named; a missing one gives HIGHER.NONE.
  return (
    <WaitingLine
      text={
        amount
          ? sayLimit("HIGHER.AMOUNT", { date, amount: format(amount) })
          : sayLimit("HIGHER.NONE", { date })
      }
    />
  );
}
