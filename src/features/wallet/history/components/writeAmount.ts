import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";

/** With its cents, as the backend has it: nothing is cut. */
export const writeAmount = (amount: Decimal, sign = ""): string =>
  appendCurrencySymbol(sign + formatAmount(amount, { truncate: false }), { numericOnly: false });

/** +49.00 € or −25.00 €: what came, or what went. */
export function writeSignedAmount(amount: Decimal): string {
  const sign = amount.isPositive() ? "+" : "−";
  return writeAmount(amount.abs(), amount.isZero() ? "" : sign);
}
