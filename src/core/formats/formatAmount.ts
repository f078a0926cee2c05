import { Decimal } from "decimal.js";
import { brandValues } from "@/core/brand/brandValues";
import { currencyDecimals, shownDecimals } from "./currencyDecimals";
import { groupThousands } from "./groupThousands";
import { type Amount, readAmount } from "./readAmount";

interface Options {
  /** Whether surplus decimals are cut; rounded otherwise, halves away from zero. */
  readonly truncate?: boolean;
  /** Those that count in its currency, unless told otherwise. */
  readonly decimals?: number;
  /** Its code; the player's own when left out. */
  readonly currency?: string;
  /** Thousands apart, as balances and jackpots are written. Some brands write all amounts so. */
  readonly isGrouped?: boolean;
}

/** 1 as 1.00. What isn't a number gives no text; `money` that nobody knows is "---". */
export function formatAmount(
  amount: Amount | null | undefined,
  { truncate = true, decimals, currency, isGrouped = false }: Options = {},
): string {
  const value = readAmount(amount);
  if (!value) return Decimal.isDecimal(amount) ? "---" : "";
  const rounding = truncate ? Decimal.ROUND_DOWN : Decimal.ROUND_HALF_UP;
  // Rounded first: `toFixed` alone leaves a sign before 0.00.
  const rounded = value.toDecimalPlaces(decimals ?? currencyDecimals(currency), rounding);
  const text = rounded.toFixed(decimals ?? shownDecimals(rounded, currency));
  const { groupedDecimalAmounts, decimalMark } = brandValues;
  return isGrouped || groupedDecimalAmounts ? groupThousands(text, decimalMark) : text;
}
