import type { Decimal } from "decimal.js";
import { stakeDecimals } from "@/core/formats/stakeDecimals";
import { typedAmount } from "@/core/formats/typedAmount";

/** The amount as text for a stake field. Always rounded down. */
export const stakeText = (amount: Decimal): string =>
  stakeDecimals() === 0 ? amount.trunc().toFixed() : typedAmount(amount);
