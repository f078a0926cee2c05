import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";

/** A limit with its currency sign. Whole amounts have no decimals, as players type them. */
export const formatLimit = (limit: Decimal) =>
  appendCurrencySymbol(formatAmount(limit, { decimals: limit.isInteger() ? 0 : undefined }));
