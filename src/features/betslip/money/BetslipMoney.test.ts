/*
 * Checks the notice that tells players what is still missing for a bonus on an accumulator. Rules
 * go in through follow and selections mostly through pick, and then betslip.money.notice is read.
 * The slip is made anew for each test.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { defaultPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { parseSportBonusRules } from "@/features/rewards/SportBonusRule";
import { FakeBackend } from "~tests/FakeBackend";
import { openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";
import type { CouponTextNotice } from "./bonusNotice";

/**
 * Asks for three to five selections at 1.3 or more. One pick at 1.5 leaves two missing, and a
 * further one at 1.1 brings a warning instead.
 */
const rule = {
  DudType: 2,
  Basis: 1,
  AmountPercent: 10,
  MinOdds: 1.3,
  MinimumSelections: 3,
  MaximumSelections: 5,
};

let betslip: BetslipController;

beforeEach(() => {
  betslip = openBetslip(new FakeBackend());
});

afterEach(() => betslip.dispose());

/**
 * Each boosted number serves both as the game's key and as the id of its entry.
 */
const follow = (rules: readonly JsonObject[], boosted: readonly number[] = []) =>
  betslip.money.followBonuses(
    { sportBonusRules: parseSportBonusRules(rules, "") },
    {
      boostedByGame: new Map(boosted.map((id) => [id, [{ id, kind: "liveAndPreMatch" as const }]])),
    },
  );

const pick = (prices: readonly number[]) => {
  // Ids start at 1, so a test that also adds selections of its own gives them other ids.
  for (const [index, price] of prices.entries())
    betslip.picks.add(selectionOf(index + 1, { price }));
};

/**
 * Once three picks meet the first rule, the notice moves on to this one: 6 - 3 = 3 are missing.
 */
const higher = { ...rule, MinimumSelections: 6, MaximumSelections: 20 };
/**
 * Leaves low prices out instead of warning: 1.5 and 1.1 count as one pick, so two are missing.
 */
const tolerant = { ...rule, IgnoreLowOddSelection: true };
const freeBet = { ...rule, FreeDudId: 7 };

describe("the slip tells what is missing for the next bonus", () => {
  test.each<[prices: number[], rules: JsonObject[], notice: unknown]>([
    [[], [rule], undefined],
    [[1.5], [rule], { missingCount: 2 }],
    [[1.5, 1.1], [rule], { text: "COUPON.MULTIPLE_BONUS_LOW_ODD_WARNING" }],
    [[1.5, 1.1], [tolerant], { missingCount: 2 }],
    [[1.5, 1.5, 1.5], [rule], undefined],
    [[1.5, 1.5, 1.5], [rule, higher], { missingCount: 3, rule: { minimumSelections: 6 } }],
    [[1.5], [freeBet], undefined],
    [[1.5, 1.5, 1.5, 1.1, 1.1, 1.1], [tolerant, { ...higher, MinOdds: 1 }], undefined],
  ])("%j with the rules %j", (prices, rules, notice) => {
    follow(rules);
    pick(prices);
    if (notice) expect(betslip.money.notice).toMatchObject(notice);
    else expect(betslip.money.notice).toBeUndefined();
  });

  test("SP is no price that is too low", () => {
    follow([rule]);
    betslip.picks.add(selectionOf(9, { eventType: "startingPrice" }));
    pick([1.5]);
    const textOf = () => (betslip.money.notice as CouponTextNotice).text;
    expect(textOf()).toBe("COUPON.MULTIPLE_BONUS_STARTING_PRICE_WARNING");
    // With both kinds on the slip, the low price is the one that is told.
    betslip.picks.add(selectionOf(3, { price: 1.1 }));
    expect(textOf()).toBe("COUPON.MULTIPLE_BONUS_LOW_ODD_WARNING");
  });

  test("boosted outcomes don't count where the partner says so", () => {
    setPartnerConfig({ ...defaultPartnerConfig, excludeBoostedSelectionsFromBonuses: true });
    follow([rule], [2]);
    pick([1.5, 1.5, 1.5]);
    // Only two of the three picks count, as number 2 is boosted.
    expect(betslip.money.notice).toMatchObject({ missingCount: 1 });
  });

  test("one game's outcomes at one price are no accumulator", () => {
    follow([rule]);
    // Both outcomes are priced together, at 3 for the game.
    betslip.builder.matches = new Map([[9, { odds: new Decimal(3), eventIds: [1, 2] }]]);
    betslip.picks.add(selectionOf(1, { gameId: 9 }));
    betslip.picks.add(selectionOf(2, { gameId: 9 }));
    expect(betslip.money.notice).toBeUndefined();
  });
});
