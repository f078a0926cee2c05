import type { Decimal } from "decimal.js";
import { partnerConfig, type TaxAmountRange } from "@/core/backend/PartnerConfig";
import { PreciseDecimal } from "./PreciseDecimal";

/** Value of `tax_type`: each stake is taxed. */
const onStakes = 4;

/** Value of a range's `type`: only the profit is taxed, not the returned stake. */
const onProfit = 1;

/** The tax deducted from a payout. */
export interface WinningsTax {
  readonly amount: Decimal;
  /** The rate of the highest range that the payout reaches. */
  readonly percent: Decimal;
  /** What the player gets after tax. */
  readonly finalPayout: Decimal;
}

/** The tax deducted from a stake before it's bet. */
export function computeGamingTax(stake: Decimal): Decimal {
  const { taxType, taxPercent } = partnerConfig();
  return new PreciseDecimal(taxType === onStakes ? taxPercent : 0).times(stake).div(100);
}

/** Returns `undefined` if the partner has no tax range for this payout. */
export function computeWinningsTax(payout: Decimal, netStake: Decimal): WinningsTax | undefined {
  const isOnProfit = findRange(payout)?.type === onProfit;
  const taxable = isOnProfit ? new PreciseDecimal(payout).minus(netStake) : payout;
  const range = findRange(taxable);
  if (!range) return undefined;
  const { entireAmount, percent } = range;
  const amount = entireAmount
    ? new PreciseDecimal(taxable).times(percent).div(100)
    : taxByRanges(taxable);
  return { amount, percent, finalPayout: new PreciseDecimal(payout).minus(amount) };
}

const findRange = (amount: Decimal): TaxAmountRange | undefined =>
  partnerConfig().taxAmountRanges.find(({ from, to }) => from.lte(amount) && amount.lte(to));

/** A progressive tax: each part of the amount is taxed at the rate of the range that it falls into. */
function taxByRanges(amount: Decimal): Decimal {
  let tax: Decimal = new PreciseDecimal(0);
  for (const { from, to, percent } of partnerConfig().taxAmountRanges) {
    const part = PreciseDecimal.min(amount, to).minus(from);
    if (part.gt(0)) tax = tax.plus(part.times(percent).div(100));
  }
  return tax;
}
