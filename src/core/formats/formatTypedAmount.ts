import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "./formatAmount";

/**
 * Repeats a field's amount in a text beside it: as typed, but formatted for brands with a format of
 * their own.
 */
export const formatTypedAmount = (text: string): string =>
  brandValues.groupedDecimalAmounts ? formatAmount(text || 0) : text || "0";
