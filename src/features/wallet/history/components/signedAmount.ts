/*
 * Writes an amount of money with its sign and currency.
 */
import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";

/** +49.00 € or −25.00 €: what came, or what went. */
export function signedAmount(amount: Decimal): string {
  // Zero is tested first, because Decimal counts it as positive and it would get a plus.
  const sign = amount.isZero() ? "" : amount.isPositive() ? "+" : "−";
  // The sign is added separately, so the number is formatted without its own.
  const text = formatAmount(amount.abs(), { truncate: false });
  return appendCurrencySymbol(sign + text, { numericOnly: false });
}
