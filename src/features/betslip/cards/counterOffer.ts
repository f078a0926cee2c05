import { Decimal } from "decimal.js";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { readAmount } from "@/core/formats/readAmount";
import { selectionOdds } from "../BetslipSelection";
import type { DudCard, Problem } from "./DudCard";

/** The highest price that a player may ask for in place of this one; `undefined`: no limit. */
export function maxCounterOfferOdd(price: Decimal): Decimal | undefined {
  const { oddsRaisedPercent, priceDecimals } = partnerConfig();
  const share = new Decimal(1).minus(oddsRaisedPercent.div(100));
  if (share.lte(0)) return undefined;
  return price.div(share).toDecimalPlaces(priceDecimals, Decimal.ROUND_DOWN);
}

/** What's wrong with a price that the player asks for, as typed. */
export function validateCounterOffer(text: string, price: Decimal): Problem | undefined {
  const asked = readAmount(text) ?? new Decimal(1);
  if (asked.lt(price)) return outOfRange("SMALL", price);
  const max = maxCounterOfferOdd(price);
  return max && asked.gt(max) ? outOfRange("BIG", max) : undefined;
}

const outOfRange = (size: string, limit: Decimal): Problem => ({
  key: `COUNTER_OFFER.${size}_ODD`,
  arguments: { limit: typedOdds(limit) },
});

/** A price as players type it: always decimal, whatever their odds format. */
export const typedOdds = (price: Decimal): string =>
  price.toFixed(Math.max(2, price.decimalPlaces()));

/** Whether the player asks for any price but the current one. */
export const isCounterOffer = (card: DudCard): boolean =>
  findOffers(card).some(({ text, price }) => !readAmount(text)?.eq(price));

export const hasInvalidCounterOffer = (card: DudCard): boolean =>
  findOffers(card).some(({ text, price }) => validateCounterOffer(text, price) !== undefined);

const findOffers = ({ counterOffers, selections }: DudCard) =>
  [...counterOffers].flatMap(([eventId, text]) => {
    const selection = selections.find((one) => one.eventId === eventId);
    const price = selection && selectionOdds(selection);
    return price ? [{ text, price }] : [];
  });
