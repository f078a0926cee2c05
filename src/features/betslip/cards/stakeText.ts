import { Decimal } from "decimal.js";
import { brandValues } from "@/core/brand/brandValues";

/** An amount as a player would type it as a stake, and no higher. */
export const stakeText = (amount: Decimal): string =>
  amount.toFixed(brandValues.wholeAmountStakesOnly ? 0 : 2, Decimal.ROUND_DOWN);
