/*
 * Draws 1,000 random slips and checks that `countMoney` pays exactly what `countByHand` works out
 * in fractions of `bigint`s. `drawSlip` describes the same bet twice: as a card for the one, and
 * as integer legs for the other. The partner config set for each slip has to agree with the
 * constants that `countByHand` uses. A second test covers the decimals of prices and wins that a
 * site can set.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import {
  defaultPartnerConfig,
  readPartnerConfig,
  setPartnerConfig,
  type TaxAmountRange,
} from "@/core/backend/PartnerConfig";
import { dudTypes } from "@/core/bets/dudTypes";
import type { DudType } from "@/core/config/couponTabs";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { selectionOf } from "~tests/selectionOf";
import { Random } from "../../../../sandbox/Random";
import type { BonusItem } from "../cards/bonusItems";
import { createCard, type DudCard } from "../cards/DudCard";
import { offerBets } from "../cards/offerBets";
import type { CouponSwitcher } from "../cards/switchers";
import { totalOdds } from "../cards/totalOdds";
import { countMoney } from "./countMoney";

const noTerms = { rules: [], boostedByGame: new Map() };

/** An exact fraction of integers: 1.85 is 37 / 20. */
class Fraction {
  /**
   * `under` has to stay positive, since `lowest` reads the sign of a difference from `over` alone.
   * Fractions aren't reduced, which only makes the integers longer.
   */
  constructor(
    readonly over: bigint,
    readonly under = 1n,
  ) {}

  static of(value: Decimal | number) {
    const [over, under] = new Decimal(value).toFraction();
    return new Fraction(BigInt(`${over}`), BigInt(`${under}`));
  }

  plus({ over, under }: Fraction) {
    return new Fraction(this.over * under + over * this.under, this.under * under);
  }

  times({ over, under }: Fraction) {
    return new Fraction(this.over * over, this.under * under);
  }

  minus(other: Fraction) {
    return this.plus(other.times(new Fraction(-1n)));
  }

  lowest(other: Fraction) {
    return this.minus(other).over > 0n ? other : this;
  }

  /** Truncates to this number of decimals. */
  cut(decimals: number) {
    // Division of `bigint`s drops the rest: 2.646 with 2 decimals becomes 264 / 100.
    const unit = 10n ** BigInt(decimals);
    return new Fraction((this.over * unit) / this.under, unit);
  }
}

/**
 * Takes whole percents only: `BigInt` throws on 7.5.
 */
const ofPercent = (percent: number) => new Fraction(BigInt(percent), 100n);

/**
 * An outcome: its price in thousandths, and the share of the winning odds that a place pays, 1 /
 * divisor.
 */
interface Leg {
  readonly price: number;
  readonly divisor: number;
}

interface Slip {
  readonly card: DudCard;
  readonly legs: readonly Leg[];
  /** The switcher that is on. */
  readonly kind: CouponSwitcher;
  readonly stakeTax: number;
  readonly tax: keyof typeof winningsTaxes;
}

/** With this unit, all prices for places are integers, whatever the divisor from 1 to 6. */
const unit = 60_000;
const winOf = ({ price }: Leg) => price * 60;
/**
 * A price of 1850 with divisor 4 gives 850 × 60 / 4 + 60,000 = 72,750, or 1.2125. A fraction here
 * would make `BigInt` throw in `listAll`.
 */
const placeOf = ({ price, divisor }: Leg) => ((price - 1000) * 60) / divisor + unit;

/**
 * The return of 1 staked on each combination, and their number. The naive way: it lists all
 * combinations.
 */
function listAll(prices: readonly number[], minSize: number, maxSize: number) {
  let sum = new Fraction(0n);
  let count = 0;
  for (let size = minSize; size <= maxSize; size += 1) {
    let products = 0n;
    const combine = (first: number, missing: number, product: bigint) => {
      if (missing === 0) {
        products += product;
        count += 1;
      }
      // `next` stops where too few prices are left to fill the bet, and the call below goes on
      // after it, so each combination comes up once: of 3 prices, the pairs 0-1, 0-2 and 1-2.
      for (let next = first; missing > 0 && next <= prices.length - missing; next += 1) {
        combine(next + 1, missing - 1, product * BigInt(prices[next]!));
      }
    };
    combine(0, size, 1n);
    // A product of `size` prices carries the unit `size` times, so each size has its own
    // denominator.
    sum = sum.plus(new Fraction(products, BigInt(unit) ** BigInt(size)));
  }
  return { sum, count };
}

/**
 * These limits repeat what the test puts into the partner config and `bonusOf` into the free bet,
 * so they have to change together.
 */
const highestOdds = new Fraction(500n);
const freeStake = 10;
const freePayout = new Fraction(300n);
const bonusPayout = new Fraction(2000n);
const boost = 20;

const range = { from: new Decimal(0), to: new Decimal(1e30), type: 0, entireAmount: false };

const winningsTaxes = {
  none: [],
  above1000: [
    { ...range, to: new Decimal(1000), percent: new Decimal(0) },
    { ...range, from: new Decimal(1000), percent: new Decimal(12) },
  ],
  onProfit: [{ ...range, type: 1, entireAmount: true, percent: new Decimal(15) }],
} satisfies Record<string, readonly TaxAmountRange[]>;

/** The expected payout, calculated independently in integers. */
function countByHand({ card, legs, kind, stakeTax, tax }: Slip): Fraction {
  const { type, minSize, maxSize } = card;
  const isEachWay = kind === "eachWaySwitcher";
  const isFree = kind === "freeDudSwitcher";
  const { sum, count } = listAll(legs.map(winOf), minSize, maxSize);
  const bets = BigInt(type.startsWith("chain") ? 1 : count);
  const staked = isFree
    ? Fraction.of(freeStake)
    : Fraction.of(Number(card.stake)).times(new Fraction(bets * (isEachWay ? 2n : 1n)));
  const net = staked.times(ofPercent(100 - stakeTax));
  // For 3 bets of 5 with each way, 30 is staked; a tax of 7% leaves 27.9, so 4.65 is on each.
  const onEach = net.times(new Fraction(1n, bets * (isEachWay ? 2n : 1n)));

  const isMultiple = dudTypes[type].code === dudTypes.multiple.code;
  // Only the winning odds of a multiple are cut, before the limit of 500 applies; those for places
  // stay exact.
  const odds = isMultiple ? sum.cut(2) : sum;
  const returns = [isMultiple ? odds.lowest(highestOdds) : odds];
  if (isEachWay) {
    const places = listAll(legs.map(placeOf), minSize, maxSize).sum;
    returns.push(isMultiple ? places.lowest(highestOdds) : places);
  }
  let win = new Fraction(0n);
  for (const each of returns) {
    // A chain gives up one stake for each leg after the first: with 3 legs, 2 come off the summed
    // returns.
    const chained = type.startsWith("chain")
      ? new Fraction(BigInt(legs.length - 1))
      : new Fraction(0n);
    win = win.plus(each.minus(chained).times(onEach));
  }
  // The stake of a free bet isn't paid out, so it goes off before the limit applies.
  if (isFree) win = win.minus(net).lowest(freePayout);
  if (kind === "bonusMoneySwitcher") win = win.minus(net).lowest(bonusPayout);
  // Adding 0.0005 before the cut rounds half up: 1.2345 becomes 1.235, where a multiple gets
  // 1.234. The boost comes after this and isn't rounded.
  win = isMultiple ? win.cut(3) : win.plus(new Fraction(1n, 2000n)).cut(3);
  if (kind === "profitBoosterSwitcher") win = win.plus(win.minus(net).times(ofPercent(boost)));

  const taxed = win.minus(tax === "onProfit" ? net : new Fraction(1000n));
  const percent = { none: 0, above1000: 12, onProfit: 15 }[tax];
  // Of a win of 1500, `above1000` takes 12% of 500 and leaves 1440. A win below the threshold
  // stays whole.
  return taxed.over > 0n ? win.minus(taxed.times(ofPercent(percent))) : win;
}

/**
 * `countByHand` has no branch for `targetBalanceSwitcher`, so it serves as the bet without extras.
 */
const kinds = [
  "targetBalanceSwitcher",
  "eachWaySwitcher",
  "freeDudSwitcher",
  "bonusMoneySwitcher",
  "profitBoosterSwitcher",
] as const;

const bonusOf = (kind: CouponSwitcher): BonusItem | undefined => {
  const common = { id: 1, expirationDate: 0, dudTypes: [] };
  const [amount, maxPayout] = [new Decimal(freeStake), new Decimal(300)];
  if (kind === "freeDudSwitcher") return { ...common, switcher: kind, amount, maxPayout };
  if (kind !== "profitBoosterSwitcher") return undefined;
  const [amountPercent, maxDudAmount] = [new Decimal(boost), new Decimal(0)];
  return { ...common, switcher: kind, amountPercent, maxDudAmount };
};

function drawSlip(random: Random): Slip {
  const integer = (min: number, max: number) => Math.floor(random.between(min, max + 1));
  const legs = Array.from({ length: integer(2, 12) }, () => ({
    price: random.pick([integer(1001, 4000), integer(101, 999) * 10]),
    divisor: integer(1, 6),
  }));
  const selections = legs.map(({ price, divisor }, index) =>
    selectionOf(index + 1, {
      price: price / 1000,
      ewAllowed: true,
      eachWayTerms: { place: 3, factor: divisor, manualTerms: undefined },
    }),
  );
  const types = Object.keys(dudTypes) as DudType[];
  const { key: _, ...offer } = random.pick(offerBets(types, selections, integer(2, legs.length)));
  const kind = random.pick(kinds);
  const child = { selections: [], selectedItem: bonusOf(kind) };
  const card = {
    ...createCard(offer.type, []),
    ...offer,
    stake: `${integer(1, 50_000) / 100}`,
    switchers: [{ parameterType: kind, visible: true, enabled: true, child }],
  };
  // An offer can take only some of the outcomes. `includes` compares by identity, so the offer has
  // to hold the very objects made above.
  return {
    card,
    legs: legs.filter((_, index) => offer.selections.includes(selections[index]!)),
    kind,
    stakeTax: random.pick([0, 7]),
    tax: random.pick(["none", "above1000", "onProfit"]),
  };
}

test("1,000 slips pay what all their combinations pay one by one", () => {
  // The fixed seed makes a failure repeatable and keeps the number of kinds at the end stable.
  const random = new Random(12);
  const seen = new Set<DudType>();
  for (let round = 0; round < 1000; round += 1) {
    const slip = drawSlip(random);
    const { card, stakeTax, tax } = slip;
    seen.add(card.type);
    setPartnerConfig({
      ...defaultPartnerConfig,
      maxOddForMultipleDud: new Decimal(500),
      maxPayout: new Decimal(2000),
      taxType: 4,
      taxPercent: new Decimal(stakeTax),
      taxAmountRanges: winningsTaxes[tax],
    });
    const { payout, winningsTax } = countMoney(card, noTerms);
    const { over, under } = countByHand(slip);
    const gets = winningsTax?.finalPayout ?? payout!;
    // Multiplying by `under` avoids a division such as 1 / 3, which a decimal can't hold exactly.
    // The card is on both sides only to show up in the message of a failure.
    expect([card, `${gets.times(`${under}`).minus(`${over}`)}`]).toEqual([card, "0"]);
  }
  // The random slips had all kinds of bets that a slip can offer. The other `DudType`s only come from
  // the backend.
  expect(seen.size).toBe(21);
});

// 1.89 × 1.4 = 2.646 stays whole with −1 and 1000, while 0 decimals cut it to 2, which pays 20 on
// a stake of 10.
test.each([
  [-1, -1, "2.646", "26.46"],
  [1000, 1000, "2.646", "26.46"],
  [0, 0, "2", "20"],
])("a site with %i decimals of wins and %i of prices has a slip", (wins, prices, odds, payout) => {
  setSiteConfigJson({ betting_options: { possible_win_decimals: wins } });
  setPartnerConfig(readPartnerConfig({ price_decimals: 3, multiple_price_decimals: prices }));
  const selections = [1.89, 1.4].map((price, index) => selectionOf(index + 1, { price }));
  const [offer] = offerBets(["multiple"], selections, 2);
  const card = { ...createCard("multiple", []), ...offer, stake: "10" };
  expect([`${totalOdds(card)}`, `${countMoney(card, noTerms).payout}`]).toEqual([odds, payout]);
});
