import type { Decimal } from "decimal.js";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { offersCurrency } from "../InvestBookTab";

/** An amount of an investment, in the currency that it was made in. */
export const formatInvestment = (amount: Decimal, currency: string) =>
  appendCurrencySymbol(formatAmount(amount, { truncate: false, currency, isGrouped: true }), {
    currency,
  });

/** An amount of an offer. */
export const formatOffer = (amount: Decimal) => formatInvestment(amount, offersCurrency);

/** With at least one decimal: 2.0 %. */
export const formatInvestPercent = (value: Decimal) => `${formatExactly(value)}\u00a0%`;
