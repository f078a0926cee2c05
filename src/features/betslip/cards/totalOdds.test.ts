/*
 * Checks the arithmetic behind a card's price: the product of its odds with rounding and cap, its
 * fractional text, and the limits for a price that the player asks for. Table rows hold the input
 * and the expected result, and the partner limits are set just before the function that reads them
 * runs.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { DudType } from "@/core/config/couponTabs";
import { OddsFormatter, oddsFormats } from "@/core/formats/OddsFormatter";
import { selectionOf } from "~tests/selectionOf";
import { validateCounterOffer } from "./counterOffer";
import { createCard, type DudCard } from "./DudCard";
import { formatTotalOdds, totalOdds } from "./totalOdds";

/**
 * Numbers the selections from 1, so a key in `counterOffers` or `matchOdds` is the position of a
 * price: with 2, 3, 5 and match odds of 4 for game 2, the total is 2 × 4 × 5 = 40.
 */
const cardOf = (type: DudType, prices: readonly number[], more: Partial<DudCard> = {}) => ({
  ...createCard(
    type,
    prices.map((price, index) => selectionOf(index + 1, { price })),
  ),
  ...more,
});

test.each<[card: DudCard, odds: number | undefined]>([
  // With binary floating point, this would be 3.98.
  [cardOf("multiple", [1.05, 3.8]), 3.99],
  [cardOf("multiple", [1.15, 1.15]), 1.32],
  // A double is the same bet as a multiple of two.
  [cardOf("double", [1.15, 1.15]), 1.32],
  [cardOf("multiple", [30, 20]), 500],
  [cardOf("multiple", [2, 3], { counterOffers: new Map([[2, "3.5"]]) }), 7],
  [cardOf("multiple", [2, 3, 5], { matchOdds: new Map([[2, new Decimal(4)]]) }), 40],
  [
    createCard("multiple", [selectionOf(1), selectionOf(2, { eventType: "startingPrice" })]),
    undefined,
  ],
])("total odds %#", (card, odds) => {
  // The cap that turns 30 × 20 = 600 into 500.
  setPartnerConfig({ ...defaultPartnerConfig, maxOddForMultipleDud: new Decimal(500) });
  expect(totalOdds(card)?.toNumber()).toBe(odds);
});

test.each([
  ["a multiple", cardOf("multiple", [13.1, 3], { minSize: 2 }), "38.3/1"],
  ["a single, whose price is on the list", cardOf("single", [39.3]), "33/1"],
  [
    "a price asked for",
    cardOf("single", [39], { counterOffers: new Map([[1, "39.3"]]) }),
    "38.3/1",
  ],
])("fractional odds of %s", (_what, card, text) => {
  // Steps on both sides of 39.3. A listed price drops to the step at 34, while a total or a price
  // asked for is written exactly, as 39.3 − 1 = 38.3.
  const ladder = new Map([
    [34, "33/1"],
    [51, "50/1"],
  ]);
  const settings = { oddsFormat: oddsFormats.fractional, ladder, priceDecimals: 2 };
  expect(formatTotalOdds(card, new OddsFormatter(settings))).toBe(text);
});

test.each([
  [10, "2.22", undefined],
  [10, "2", undefined],
  [10, "2.23", "COUNTER_OFFER.BIG_ODD"],
  [10, "1.99", "COUNTER_OFFER.SMALL_ODD"],
  [10, "", "COUNTER_OFFER.SMALL_ODD"],
  [100, "50", undefined],
  [150, "50", undefined],
])("where prices rise by %i % at most, %j in place of 2: %s", (percent, text, problem) => {
  // At 10 %, 2.22 still passes and 2.23 doesn't. At 100 % and 150 %, even 50 is accepted in place
  // of 2.
  setPartnerConfig({ ...defaultPartnerConfig, oddsRaisedPercent: new Decimal(percent) });
  expect(validateCounterOffer(text, new Decimal(2))?.key).toBe(problem);
});
