import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "./formatAmount";

/**
 * For texts that repeat the amount of an input field: as typed, but formatted for brands with
 * `groupedDecimalAmounts`.
 */
export const formatTypedAmount = (text: string): string =>
  brandValues.groupedDecimalAmounts ? formatAmount(text || 0) : text || "0";
