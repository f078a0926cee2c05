import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { type Amount, readAmount } from "@/core/formats/readAmount";

/** An amount with its currency sign: all its decimals, and at least two. */
export function formatPayment(amount: Amount, currency?: string): string {
  const decimals = Math.max(2, readAmount(amount)?.decimalPlaces() ?? 0);
  return appendCurrencySymbol(formatAmount(amount, { decimals }), { currency });
}
