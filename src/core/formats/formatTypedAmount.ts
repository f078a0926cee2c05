import { brandValues } from "@/core/brand/brandValues";
import { formatAmount } from "./formatAmount";

/** What stands in a field, said again beside it: as it was typed, except for brands that write amounts their own way. */
export const formatTypedAmount = (text: string): string =>
  brandValues.groupedDecimalAmounts ? formatAmount(text || 0) : text || "0";
