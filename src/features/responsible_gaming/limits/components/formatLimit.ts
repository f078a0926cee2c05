import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";

/** As players set limits: decimals only where there are any. */
export const formatLimit = (limit: Decimal) =>
  appendCurrencySymbol(formatAmount(limit, { decimals: limit.isInteger() ? 0 : undefined }));
