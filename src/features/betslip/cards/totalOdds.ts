import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { dudTypes } from "@/core/bets/dudTypes";
import type { OddsFormatter } from "@/core/formats/OddsFormatter";
import { readAmount } from "@/core/formats/readAmount";
import { roundOddsForDisplay } from "@/core/formats/roundOddsForDisplay";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import { PreciseDecimal } from "../money/PreciseDecimal";
import { isCounterOffer } from "./counterOffer";
import type { DudCard } from "./DudCard";

/** The price that the player asks for, or else the current one; `undefined` for starting prices. */
export function oddsOnCard(card: DudCard, selection: BetslipSelection): Decimal | undefined {
  const asked = card.counterOffers.get(selection.eventId);
  return asked === undefined ? selectionOdds(selection) : (readAmount(asked) ?? new Decimal(0));
}

/** The total price of all outcomes together; `undefined` while one of them has no price. */
export function totalOdds(card: DudCard): Decimal | undefined {
  const { matchOdds, selections, type, placedOdds } = card;
  if (placedOdds) return placedOdds;
  let product: Decimal = new PreciseDecimal(1);
  for (const odds of matchOdds.values()) {
    if (!odds) return undefined;
    product = product.times(odds);
  }
  for (const selection of selections) {
    if (matchOdds.has(selection.gameId)) continue;
    const odds = oddsOnCard(card, selection);
    if (!odds) return undefined;
    product = product.times(odds);
  }
  const { code } = dudTypes[type];
  if (code !== dudTypes.multiple.code && code !== dudTypes.dudBuilder.code) return product;
  const { maxOddForMultipleDud: max, multiplePriceDecimals } = partnerConfig();
  if (max.gt(0) && max.lt(product)) return max;
  return roundOddsForDisplay(multiplePriceDecimals, product);
}

/** The total price in the player's odds format. Empty while there is none. */
export function formatTotalOdds(card: DudCard, odds: OddsFormatter): string {
  const total = totalOdds(card)?.toNumber() ?? 0;
  const isSinglePrice = card.minSize === 1 && !isCounterOffer(card);
  return isSinglePrice ? odds.format(total) : odds.formatTotal(total);
}

/**
 * Whether the bet has a single total price. In systems each combination has its own, in chains each
 * outcome.
 */
export const hasOnePrice = ({ type, betCount }: DudCard): boolean =>
  betCount === 1 && dudTypes[type].code !== dudTypes.chain.code;
