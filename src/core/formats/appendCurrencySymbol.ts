import { brandValues } from "@/core/brand/brandValues";
import { currencySymbol } from "./currencySymbol";
import { noBreakBlank } from "./groupThousands";
import { readAmount } from "./readAmount";

interface Options {
  /** Whether only numbers get the sign; other texts stay as they are. */
  readonly numericOnly?: boolean;
}

/** An amount that is already written, with the sign of the player's currency. */
export function appendCurrencySymbol(
  amount: string | null | undefined,
  { numericOnly = true }: Options = {},
): string {
  if (amount === null || amount === undefined) return "---";
  if (numericOnly && !isNumeric(amount)) return amount;
  const parts = [amount, currencySymbol()];
  return (brandValues.currencySymbolFirst ? parts.reverse() : parts).join(noBreakBlank);
}

function isNumeric(text: string): boolean {
  const digits = text.replace(/\s/g, "");
  const isNumber = readAmount(digits) !== undefined;
  return (
    isNumber ||
    (brandValues.groupedDecimalAmounts && readAmount(digits.replaceAll(",", ".")) !== undefined)
  );
}
