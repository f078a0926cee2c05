import { brandValues } from "@/core/brand/brandValues";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { isRightToLeftLocale } from "@/core/localization/isRightToLeftLocale";
import { currencySymbol } from "./currencySymbol";
import { nonBreakingSpace } from "./groupThousands";
import { readAmount } from "./readAmount";

interface Options {
  /** If true, only numbers get the symbol; other texts stay as they are. */
  readonly numericOnly?: boolean;
  /** A currency code; the player's own by default. */
  readonly currency?: string;
}

/** Adds the currency symbol to a formatted amount. */
export function appendCurrencySymbol(
  amount: string | null | undefined,
  { numericOnly = true, currency }: Options = {},
): string {
  if (amount === null || amount === undefined) return "---";
  if (numericOnly && !isNumeric(amount)) return amount;
  const parts = [amount, currencySymbol(currency)];
  const text = (brandValues.currencySymbolFirst ? parts.reverse() : parts).join(nonBreakingSpace);
  // Keeps the amount left to right in texts that run from right to left.
  return isRightToLeftLocale(currentLanguageKey()) ? `\u2066${text}\u2069` : text;
}

function isNumeric(text: string): boolean {
  const digits = text.replace(/\s/g, "");
  const isNumber = readAmount(digits) !== undefined;
  return (
    isNumber ||
    (brandValues.groupedDecimalAmounts && readAmount(digits.replaceAll(",", ".")) !== undefined)
  );
}
