/*
 * Checks how switchers affect each other and which of them a card shows. `updateDudFormFields`
 * gets a full set of states and one change, while `applySwitchers` derives the visible switchers
 * from player, card and bonuses. The last test joins both: a free bet is chosen from an offer, put
 * back on the card and must survive the next offer.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import { selectionOf } from "~tests/selectionOf";
import { emptyContext } from "../BetslipContext";
import { applySwitchers } from "./applySwitchers";
import type { BonusItem } from "./bonusItems";
import { createCard, type DudCard } from "./DudCard";
import {
  type CouponSwitcher,
  chosenBonusItem,
  couponSwitchers,
  findSwitcherState,
  updateDudFormFields,
} from "./switchers";

const ten = new Decimal(10);
/**
 * The results keep this order, so the expected lists follow `couponSwitchers`, not the order of
 * switching.
 */
const kinds = Object.keys(couponSwitchers) as CouponSwitcher[];

const freeBet = (id: number, dudTypes: readonly number[] = []): BonusItem => {
  const amounts = { amount: ten, maxPayout: new Decimal(0) };
  return { switcher: "freeDudSwitcher", id, expirationDate: 0, dudTypes, ...amounts };
};

// In the first case, the free bet turns off the four switchers that exclude it and turns on the
// balance switcher that it requires. In the last, the counter-offer goes off with the balance
// switcher that it requires, while bonus money stays on.
test.each<[next: CouponSwitcher, on: boolean, before: CouponSwitcher[], after: CouponSwitcher[]]>([
  [
    "freeDudSwitcher",
    true,
    ["counterOfferSwitcher", "eachWaySwitcher", "profitBoosterSwitcher", "bonusMoneySwitcher"],
    ["targetBalanceSwitcher", "freeDudSwitcher"],
  ],
  [
    "useTheOnlyBonusBalanceSwitcher",
    true,
    ["targetBalanceSwitcher", "eachWaySwitcher"],
    ["eachWaySwitcher", "useTheOnlyBonusBalanceSwitcher"],
  ],
  [
    "targetBalanceSwitcher",
    false,
    ["targetBalanceSwitcher", "counterOfferSwitcher", "bonusMoneySwitcher"],
    ["bonusMoneySwitcher"],
  ],
])("%s switched to %s among %j leaves %j on", (next, enabled, before, after) => {
  // Every state starts with a chosen item, even if its switcher is off, so that a deselection
  // shows.
  const child = { selections: [freeBet(1)], selectedItem: freeBet(1) };
  const switchers = kinds.map((parameterType) => ({
    parameterType,
    visible: true,
    enabled: before.includes(parameterType),
    child,
  }));
  const changed = { parameterType: next, visible: true, enabled, child };
  const result = updateDudFormFields(switchers, changed);
  const isOn = ({ enabled }: (typeof result)[number]) => enabled;
  expect(result.filter(isOn).map(({ parameterType }) => parameterType)).toEqual(after);
  // Turning off a switcher deselects its bonus.
  const left = result.filter(({ parameterType: kind }) => before.includes(kind) && kind !== next);
  // `next` isn't checked, since it's taken over as passed, with its item. Nor are switchers that
  // were off before: they may hold an item without being on.
  expect(left.every((state) => isOn(state) === (state.child?.selectedItem !== undefined))).toBe(
    true,
  );
});

const player = {
  ...emptyContext,
  isLoggedIn: true,
  isBonusAllowed: true,
  sportBonus: ten,
  isCounterOfferAvailable: true,
};

const offered = (card: DudCard, bonuses?: readonly BonusItem[], context = player) =>
  applySwitchers(context, card, bonuses)
    .filter(({ visible }) => visible)
    .map(({ parameterType }) => parameterType);

test("a card offers the switchers that mean something for it", () => {
  const usual = ["targetBalanceSwitcher", "bonusMoneySwitcher"];
  const single = createCard("single", [selectionOf(1, { ewAllowed: true })]);
  const live = [selectionOf(1, { isLive: true })];
  expect(offered(single)).toEqual([
    "targetBalanceSwitcher",
    "counterOfferSwitcher",
    "eachWaySwitcher",
    "bonusMoneySwitcher",
  ]);
  expect(offered({ ...single, selections: live })).toEqual(usual);
  expect(offered(createCard("system", [selectionOf(1)]))).toEqual(usual);
  expect(offered(single, [], emptyContext)).toEqual([]);
  const edited = { dudId: 1, cashOutAmount: ten, eventIds: [] };
  expect(offered({ ...single, edited })).toEqual([]);
  // The bet builder's order has no field for a free bet: the player's own money would be taken.
  expect(offered({ ...single, matchOdds: new Map([[1, ten]]) })).toEqual([]);
});

test("a free bet is offered to the bets that it's for, and stays chosen when the offer is renewed", () => {
  const single = createCard("single", [selectionOf(1)]);
  expect(offered(single, [freeBet(1, [2])])).not.toContain("freeDudSwitcher");
  // Only the first free bet is ruled out: it's for kind 2, and the card is a single, kind 1. The
  // third names no kinds, so it isn't restricted.
  const switchers = applySwitchers(player, single, [freeBet(1, [2]), freeBet(2, [1]), freeBet(3)]);
  const state = findSwitcherState({ switchers }, "freeDudSwitcher")!;
  expect(state.child?.selections).toEqual([freeBet(2, [1]), freeBet(3)]);
  // Neither this list nor the renewed offer contains free bet 3, so it can only come from the
  // choice stored on the card.
  const child = { selections: [], selectedItem: freeBet(3) };
  const chosen = updateDudFormFields(switchers, { ...state, enabled: true, child });
  const renewed = applySwitchers(player, { ...single, switchers: chosen }, [freeBet(4)]);
  // The item is only returned if its switcher is visible and on, so this also checks that the
  // renewal keeps both.
  expect(chosenBonusItem({ switchers: renewed })).toEqual(freeBet(3));
});
