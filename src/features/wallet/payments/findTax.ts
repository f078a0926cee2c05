import type { Decimal } from "decimal.js";
import { currencyDecimals } from "@/core/formats/currencyDecimals";
import type { PaymentDirection, PaymentSystemModel } from "./PaymentSystemModel";

interface Tax {
  readonly tax: Decimal;
  /** The amount minus the tax. */
  readonly net: Decimal;
}

/** The tax on a payment; `undefined` if there's none. */
export function findTax(
  { depositTax, withdrawTax }: PaymentSystemModel,
  direction: PaymentDirection,
  amount: Decimal | undefined,
): Tax | undefined {
  const percent = direction === "deposit" ? depositTax : withdrawTax;
  if (!amount || amount.isZero() || !percent || percent.isZero()) return undefined;
  // Rounded once, so that what is shown adds up.
  const decimals = Math.max(amount.decimalPlaces(), currencyDecimals());
  const tax = amount.times(percent).div(100).toDecimalPlaces(decimals);
  return { tax, net: amount.minus(tax) };
}
