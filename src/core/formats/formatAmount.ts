import { Decimal } from "decimal.js";
import { brandValues } from "@/core/brand/brandValues";
import { currencyDecimals, shownDecimals } from "./currencyDecimals";
import { groupThousands } from "./groupThousands";
import { type Amount, readAmount } from "./readAmount";

interface Options {
  /** Cuts surplus decimals; if false, rounds them, halves away from zero. */
  readonly truncate?: boolean;
  /** By default those of the currency. */
  readonly decimals?: number;
  /** A currency code; the player's own by default. */
  readonly currency?: string;
  /** Groups thousands, as for balances and jackpots. Some brands do so for all amounts. */
  readonly isGrouped?: boolean;
}

/**
 * 1 as "1.00". Returns "---" for a `Decimal` that is `NaN`, and "" for anything else that isn't a
 * number.
 */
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
