/*
 * Runs `computeMoneyRows` on a table of cards and compares its rows, written as short texts, with
 * the expected ones. `bet` makes the card of a case, and the constants beside it are the
 * switchers, bonuses and taxes that the cases mix in. Bonus rules go in as raw JSON and pass
 * through `parseSportBonusRules`. The currency and the partner's config are global, so the test
 * sets both for a case before it counts.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import {
  defaultPartnerConfig,
  type PartnerConfig,
  setPartnerConfig,
} from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { parseSportBonusRules } from "@/features/rewards/SportBonusRule";
import { holdBitcoin } from "~tests/holdBitcoin";
import { selectionOf } from "~tests/selectionOf";
import { createCard, type DudCard } from "../cards/DudCard";
import { computeMoneyRows } from "./computeMoneyRows";

/**
 * Basis 1 makes the bonus a share of the profit: 2 × 2.5 on 10 gives (5 − 1) × 10 × 10% = 4. One
 * price below `MinOdds` loses it, as 1.2 does in a case below.
 */
const rule = {
  DudType: 2,
  Basis: 1,
  AmountPercent: 10,
  MinOdds: 1.3,
  MinimumSelections: 2,
  MaximumSelections: 5,
};

const eachWay: Partial<DudCard> = {
  switchers: [{ parameterType: "eachWaySwitcher", visible: true, enabled: true }],
};

/**
 * Odds of 1.5 × 2 = 3 on this 10 win 20 beyond the stake, which isn't paid out, so the case that
 * expects 15 meets `maxPayout`.
 */
const freeBet = {
  id: 1,
  switcher: "freeDudSwitcher",
  amount: new Decimal(10),
  maxPayout: new Decimal(15),
  expirationDate: 0,
  dudTypes: [],
} as const;

const free: Partial<DudCard> = {
  switchers: [
    {
      parameterType: freeBet.switcher,
      visible: true,
      enabled: true,
      child: { selections: [freeBet], selectedItem: freeBet },
    },
  ],
};

/** A single or a multiple. A place pays a third of the winning odds. */
const bet = (prices: readonly number[], more: Partial<DudCard> = {}): DudCard => {
  // The price 2 becomes 1 + 1 / 3 for a place. Two of them at a stake of 9 pay 16 / 9 × 9 = 16,
  // beside 36 for the win: the 52 of the case with thirds.
  const eachWayTerms = { place: 3, factor: 3, manualTerms: undefined };
  const selections = prices.map((price, index) =>
    selectionOf(index + 1, { price, ewAllowed: true, eachWayTerms }),
  );
  const size = prices.length;
  const card = createCard(size > 1 ? "multiple" : "single", selections);
  // Equal sizes make it one bet that needs all outcomes. `more` comes last, so a case can replace
  // the stake or the selections.
  return { ...card, minSize: size, maxSize: size, stake: "10", ...more };
};

const cashOutAmount = new Decimal(12);
const edited = { dudId: 7, cashOutAmount, eventIds: [] };
const ofTheDay = { id: "a", bonusPercent: new Decimal(5), isBonusOnProfit: false };

const [range, percent] = [{ type: 0, entireAmount: false }, new Decimal(10)];
/**
 * Only the part above 1000 is taxed: 1500 leaves 500 × 10% = 50 of tax.
 */
const taxAmountRanges = [
  { ...range, from: new Decimal(0), to: new Decimal(1000), percent: new Decimal(0) },
  { ...range, from: new Decimal(1000), to: new Decimal(5000), percent },
];

const total = (amount: number) => `COUPON.SYSTEM.TOTAL_STAKE_VALUE_TITLE ${amount}`;
const info = "COUPON.BONUS_INFORMATION";
const bonus = (amount: number) => `ACCUMULATOR_BONUS 10% ${amount}`;
const win = (amount: number) => `POTENTIAL_WINNINGS ${amount}`;

interface Case {
  readonly card: DudCard;
  readonly isInCoin?: boolean;
  readonly rules?: readonly JsonObject[];
  readonly partner?: Partial<PartnerConfig>;
  readonly rows: readonly string[];
}

test.each<[what: string, Case]>([
  ["a single says only what it wins", { card: bet([1.85]), rows: [win(18.5)] }],
  ["a price that isn't there yet", { card: bet([0]), rows: ["POTENTIAL_WINNINGS"] }],
  [
    "a price that is made when the race starts, beside another",
    {
      card: bet([2, 2], {
        selections: [selectionOf(1), selectionOf(2, { eventType: "startingPrice" })],
      }),
      rows: ["POTENTIAL_WINNINGS after the race"],
    },
  ],
  [
    "thirds end where they add up",
    { card: bet([2, 2], { ...eachWay, stake: "9" }), rows: [total(18), win(52)] },
  ],
  [
    "an edited bet stakes its worth anew",
    { card: bet([2], { edited }), rows: [total(22), win(44)] },
  ],
  [
    "a bonus on the profit",
    { card: bet([2, 2.5]), rules: [rule], rows: [info, bonus(4), win(54)] },
  ],
  [
    "on the payout",
    { card: bet([2, 2.5]), rules: [{ ...rule, Basis: 0 }], rows: [info, bonus(5), win(55)] },
  ],
  [
    "each way, on the half that wins",
    {
      card: bet([2, 2.5], { ...eachWay, stake: "6" }),
      rules: [rule],
      rows: [total(12), info, bonus(2.4), win(44.4)],
    },
  ],
  [
    "a low price costs the bonus",
    { card: bet([2, 2.5, 1.2]), rules: [rule], rows: [info, win(60)] },
  ],
  [
    "a stake may be too low for it",
    {
      card: bet([2, 2.5]),
      rules: [{ ...rule, MinDudStakes: { MinStakes: [{ Currency: "EUR", Amount: 10.01 }] } }],
      rows: [info, win(50)],
    },
  ],
  [
    "a rule for other kinds of bets",
    { card: bet([2, 2.5]), rules: [{ ...rule, DudType: 3 }], rows: [win(50)] },
  ],
  [
    "a boosted price may not count",
    {
      card: bet([2, 2.5, 2]),
      rules: [rule],
      partner: { excludeBoostedSelectionsFromBonuses: true },
      rows: [info, bonus(4), win(104)],
    },
  ],
  ["a free bet has no other bonus", { card: bet([1.5, 2], free), rules: [rule], rows: [win(15)] }],
  [
    "a multiple of the day has its own",
    {
      card: bet([2, 2.5], { predefinedMultiple: ofTheDay }),
      rules: [rule],
      rows: ["PREDEFINED_MULTIPLE.TOTAL_BONUS 5% 2.5", win(52.5)],
    },
  ],
  [
    "a tax on the stake",
    {
      card: bet([2], { stake: "50" }),
      partner: { taxType: 4, taxPercent: percent },
      rows: ["GAMING_TAX_NAME 10% 5", "COUPON.NET_DUD_AMOUNT 45", win(90)],
    },
  ],
  [
    "the lines of a tax add up to the cent",
    {
      card: bet([1.01], { stake: "3.33" }),
      partner: { taxType: 4, taxPercent: new Decimal(5) },
      rows: ["GAMING_TAX_NAME 5% 0.17", "COUPON.NET_DUD_AMOUNT 3.1635", win(3.195)],
    },
  ],
  [
    "a tax on what is won above 1000",
    {
      card: bet([1.5], { stake: "1000" }),
      partner: { taxAmountRanges },
      rows: [win(1500), "TAX_ON_WINNINGS_NAME 10% 50", "TAXED_FINAL_PAYOUT 1450"],
    },
  ],
  [
    "a coin has smaller parts than cents",
    {
      card: bet([1.01], { stake: "0.00333333" }),
      isInCoin: true,
      partner: { taxType: 4, taxPercent: new Decimal(5) },
      rows: [
        "GAMING_TAX_NAME 5% 0.00016667",
        "COUPON.NET_DUD_AMOUNT 0.0031666635",
        win(0.00319833),
      ],
    },
  ],
])("%s", (_, { card, isInCoin = false, rules = [], partner, rows }) => {
  // The case with a minimum stake needs EUR, as `minStakeOf` looks its amount up by the current
  // currency.
  if (isInCoin) holdBitcoin();
  else setCurrentCurrency("EUR");
  setPartnerConfig({ ...defaultPartnerConfig, ...partner });
  // Game 1 is boosted in all cases, but that matters only where the partner excludes boosted
  // outcomes. There 2.5 × 2 = 5 remains, with a bonus of (5 − 1) × 10 × 10% = 4.
  const terms = {
    rules: parseSportBonusRules(rules, ""),
    boostedByGame: new Map([[1, [{ id: 1, kind: "liveAndPreMatch" as const }]]]),
  };
  const texts = computeMoneyRows(card, terms).map(
    ({ label, percent, amount, isKnownAfterRace }) => {
      // `toFixed()` without a number of decimals doesn't round, so the test compares all digits.
      const value = isKnownAfterRace ? "after the race" : amount?.toFixed();
      // A percent or amount that is `undefined` drops out, so an unknown win is the bare label.
      return [label, percent && `${percent}%`, value].filter(Boolean).join(" ");
    },
  );
  expect(texts).toEqual(rows);
});
