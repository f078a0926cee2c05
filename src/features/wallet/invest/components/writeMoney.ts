import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { offersCurrency } from "../InvestBookTab";

/** An amount of an investment, in the currency that it was made in. */
export const writeMoney = (amount: Decimal, currency: string) =>
  appendCurrencySymbol(formatAmount(amount, { truncate: false, currency, isGrouped: true }), {
    currency,
  });

/** An amount of an offer. */
export const writeOffer = (amount: Decimal) => writeMoney(amount, offersCurrency);

/** With at least one decimal: 2.0 %. */
export const writePercent = (value: Decimal) => `${formatExactly(value)}\u00a0%`;
