import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "./formatAmount";
import { type Amount, readAmount } from "./readAmount";

/** The amount with all its decimals. Only brands with `groupedDecimalAmounts` format it. */
export function formatAmountIfEnabled(amount: Amount | null | undefined): string {
  const value = readAmount(amount);
  if (!value) return "---";
  return brandValues.groupedDecimalAmounts
    ? formatAmount(value, { truncate: false })
    : value.toFixed();
}
