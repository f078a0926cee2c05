/*
 * Compares `combinationReturns` with a naive reference on 200 random cards. The legs and sizes of
 * a round become a card for the one and go to `listAll` for the other, which works in whole
 * bigints, free of rounding until the end. Both totals are compared as text in cents, next to
 * their input, so that a failure shows the legs and sizes that caused it.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { Random } from "../../../../sandbox/Random";
import { createSelection } from "../BetslipSelection";
import { combinationReturns } from "./combinationReturns";
import { createCard, type DudCard } from "./DudCard";

/**
 * An outcome with its price in thousandths: 1.85 is 1850. Without a divisor, it pays nothing for a
 * place.
 */
interface Leg {
  readonly price: number;
  readonly divisor?: number;
}

const cardOf = (legs: readonly Leg[], minSize: number, maxSize: number): DudCard => ({
  ...createCard(
    "system",
    legs.map(({ price, divisor }, eventId) => ({
      ...createSelection({ eventId, gameId: eventId, price: price / 1000 }),
      ewAllowed: divisor !== undefined,
      eachWayTerms: { place: 3, factor: divisor, manualTerms: undefined },
    })),
  ),
  minSize,
  maxSize,
  switchers: [{ parameterType: "eachWaySwitcher", visible: true, enabled: true }],
});

/**
 * The return in cents for a stake of 7.35 on each combination. The naive way: it lists all combinations.
 */
function listAll(legs: readonly Leg[], minSize: number, maxSize: number): bigint {
  // First the win fractions, then the place ones. A price of 1.85 with divisor 5 gives (1850 -
  // 1000 + 5000) / 5000 = 1.17, which is 1 + 0.85 / 5.
  const ways = [
    legs.map(({ price }) => ({ over: price, under: 1000 })),
    legs.map(({ price, divisor: d }) => ({
      over: d ? price - 1000 + 1000 * d : 0,
      under: 1000 * (d ?? 1),
    })),
  ];
  const sums = ways.map((factors) => {
    let sum = 0n;
    // Each bit of `chosen` stands for one leg: of three legs, 5 (binary 101) takes the first and
    // the last.
    for (let chosen = 0; chosen < 2 ** legs.length; chosen += 1) {
      const isIn = factors.map((_, index) => (chosen >> index) & 1);
      const size = isIn.filter(Boolean).length;
      if (size < minSize || size > maxSize) continue;
      // A leg that's left out still contributes its `under`, so that all products share the
      // denominator returned below.
      sum += factors.reduce((product, { over, under }, index) => {
        return product * BigInt(isIn[index] ? over : under);
      }, 1n);
    }
    return { sum, under: factors.reduce((product, { under }) => product * BigInt(under), 1n) };
  });
  const [win, place] = sums;
  const under = win!.under * place!.under;
  // Adding half the denominator before the division, which truncates, rounds half up: 5/2 becomes
  // (5 * 2 + 2) / 4 = 3.
  return ((win!.sum * place!.under + place!.sum * win!.under) * 735n * 2n + under) / (under * 2n);
}

test("all combinations pay to the cent what they pay one by one, each way included", () => {
  const random = new Random(12);
  const integer = (min: number, max: number) => Math.floor(random.between(min, max + 1));
  for (let round = 0; round < 200; round += 1) {
    const legs = Array.from({ length: integer(2, 12) }, (): Leg => {
      const divisor = integer(0, 5);
      return { price: integer(1001, 9999), ...(divisor > 0 && { divisor }) };
    });
    const minSize = integer(1, legs.length);
    const maxSize = integer(minSize, legs.length);
    const { win, place } = combinationReturns(cardOf(legs, minSize, maxSize))!;
    const cents = win
      .plus(place)
      .times("7.35")
      .toDecimalPlaces(2, Decimal.ROUND_HALF_UP)
      .times(100);
    expect([legs, minSize, maxSize, `${cents.toFixed()}`]).toEqual([
      legs,
      minSize,
      maxSize,
      `${listAll(legs, minSize, maxSize)}`,
    ]);
  }
});
