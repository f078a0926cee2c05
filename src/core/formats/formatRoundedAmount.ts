import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "./appendCurrencySymbol";
import { formatAmount } from "./formatAmount";

/** An amount that was booked: surplus decimals are rounded, not cut. */
export const formatRoundedAmount = (amount: Decimal, sign = ""): string =>
  appendCurrencySymbol(sign + formatAmount(amount, { truncate: false }), { numericOnly: false });

/** "+49.00 €" or "−25.00 €", for money received or spent. */
export function formatSignedAmount(amount: Decimal): string {
  const sign = amount.gt(0) ? "+" : "−";
  return formatRoundedAmount(amount.abs(), amount.isZero() || amount.isNaN() ? "" : sign);
}
