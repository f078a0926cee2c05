import type { Decimal } from "decimal.js";
import { partnerConfig, type TaxAmountRange } from "@/core/backend/PartnerConfig";
import { PreciseDecimal } from "./PreciseDecimal";

/** `tax_type` of partners who take a tax from each stake. */
const onStakes = 4;

/** `type` of a range that taxes the profit alone, and not the stake that comes back with it. */
const onProfit = 1;

/** What is taken from a win before it's paid. */
export interface WinningsTax {
  readonly amount: Decimal;
  /** Of the highest range that the win reaches. */
  readonly percent: Decimal;
  /** What the player gets. */
  readonly finalPayout: Decimal;
}

/** What is taken from a stake before it counts. */
export function computeGamingTax(stake: Decimal): Decimal {
  const { taxType, taxPercent } = partnerConfig();
  return new PreciseDecimal(taxType === onStakes ? taxPercent : 0).times(stake).div(100);
}

/** Nothing where the partner has no rule for a win like this. */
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

/** Each part of the amount at the percent of its own range. */
function taxByRanges(amount: Decimal): Decimal {
  let tax: Decimal = new PreciseDecimal(0);
  for (const { from, to, percent } of partnerConfig().taxAmountRanges) {
    const part = PreciseDecimal.min(amount, to).minus(from);
    if (part.gt(0)) tax = tax.plus(part.times(percent).div(100));
  }
  return tax;
}
