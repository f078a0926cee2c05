import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import type { Amount } from "@/core/formats/readAmount";

/** An amount of the player's money. */
export const writeAmount = (amount: Amount): string => appendCurrencySymbol(formatAmount(amount));
