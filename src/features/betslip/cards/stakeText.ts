import type { Decimal } from "decimal.js";
import { stakeDecimals } from "@/core/formats/stakeDecimals";
import { typedAmount } from "@/core/formats/typedAmount";

/** An amount as a player would type it as a stake, and no higher. */
export const stakeText = (amount: Decimal): string =>
  stakeDecimals() === 0 ? amount.trunc().toFixed() : typedAmount(amount);
