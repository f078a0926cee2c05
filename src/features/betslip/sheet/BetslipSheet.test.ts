/*
 * Tests the slip's sheet through the whole betslip, with a fake backend and a navigator that
 * records pages instead of showing them. Outcomes are added by taps or directly to the picks, and
 * the tests then compare the view state, the opened pages or the keys of the rows. A page counts
 * as open until its ticket is settled, which is what `closeSheet` does.
 */
import { Decimal } from "decimal.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { navigator, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { FakeBackend } from "~tests/FakeBackend";
import { enterBetslip, openBetslip } from "~tests/openBetslip";
import { selectionOf } from "~tests/selectionOf";
import type { BetslipController } from "../BetslipController";
import type { TappedOutcome } from "../BetslipSelection";

let backend: FakeBackend;
let betslip: BetslipController;
/**
 * The params of each pushed page, the latest last. They hold the ticket that is needed to close
 * it.
 */
let opened: RouteParams[];

beforeEach(() => {
  backend = new FakeBackend();
  betslip = openBetslip(backend);
  opened = [];
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "dispatch").mockImplementation((push) => {
    opened.push((push as { payload: { params: RouteParams } }).payload.params);
  });
});

afterEach(() => {
  betslip.dispose();
  vi.restoreAllMocks();
});

/**
 * Each outcome gets a game of its own, so that outcomes don't conflict. A second tap on the same
 * id removes it again.
 */
const tap = (eventId: number) => betslip.toggleSelection({ eventId, gameId: eventId, price: 2 });

/**
 * Settling the ticket ends the wait in `open`; the extra turn lets the code after it run before
 * the test goes on.
 */
async function closeSheet() {
  settlePage(opened.at(-1)?.ticket, undefined);
  await Promise.resolve();
}

const names = () => opened.map(({ name }) => name);

// The second `open` adds no page, and the last tap removes the only outcome, which hides the bar.
test("the bar comes with the first outcome and goes with the last; the sheet opens once", async () => {
  const { sheet } = betslip;
  const states = [sheet.viewState];
  tap(1);
  states.push(sheet.viewState);
  sheet.open();
  sheet.open();
  states.push(sheet.viewState);
  await closeSheet();
  states.push(sheet.viewState);
  tap(1);
  expect([names(), ...states, sheet.viewState]).toEqual([
    ["ExpandedCouponPage"],
    "empty",
    "collapsed",
    "expanded",
    "collapsed",
    "empty",
  ]);
});

test("whoever is led to the slip no longer bets with a tap, even where it's open already", () => {
  const { sheet, booking } = betslip;
  for (const lead of [
    () => sheet.open(),
    () => booking.filler.fill([{ eventId: 2, gameId: 2, price: 2 }], false),
  ]) {
    // Nothing closes the sheet in this test, so it's already open when each lead is followed. Only
    // the view state is set to quick bet again.
    sheet.open();
    sheet.setViewState("quickDud");
    lead();
    tap(1);
    expect(betslip.selections.some(({ eventId }) => eventId === 1)).toBe(true);
    // Removes the outcome, so that the next round starts without it.
    tap(1);
  }
});

test.each([
  [{ expanded_single: { enabled: true } }, {}, ["ExpandedSingleWidget"]],
  [{ expanded_single: { enabled: true } }, { single_tab: { enabled: false } }, []],
  [{}, {}, []],
])("the first tap where the site has %j and tabs %j", async (modes, tabs, pages) => {
  // The row's tabs come last and override the defaults. The second tap below opens nothing in any
  // row, since the compact sheet is only for a slip with one outcome.
  const couponTabs = { single_tab: { enabled: true }, multiple_tab: { enabled: true }, ...tabs };
  setSiteConfigJson({ betting_options: { betting_modes: modes, coupon_tabs: couponTabs } });
  tap(1);
  await closeSheet();
  tap(2);
  expect(names()).toEqual(pages);
});

/**
 * Card ids differ in each run, so they are replaced by a fixed sign.
 */
const keys = () => betslip.sheet.rows.map(({ key }) => key.replace(/[\da-f-]{36}/, "…"));

test("the list of rows only changes with the outcomes, not with prices or stakes", () => {
  setSiteConfigJson({ betting_options: { coupon_tabs: { multiple_tab: { enabled: true } } } });
  tap(1);
  tap(2);
  const { rows } = betslip.sheet;
  expect(keys()).toEqual(["selection … 1", "selection … 2", "bet …", "foot"]);
  const [card] = betslip.cards.list;
  betslip.cards.setCardStake(card!.id, "5");
  const market = { 4: { id: 4, event: { 1: { id: 1, name: "W1", price: 2.4 } } } };
  const game = { 1: { id: 1, market } };
  const tree = { sport: { 1: { id: 1, competition: { 2: { id: 2, game } } } } };
  // "1" is the `rid` of the request for outcome 1. The stake and the price have now both changed,
  // yet the array must be the very same object.
  backend.answer("1", { subid: "s", data: tree });
  expect(betslip.cards.list[0]?.selections[0]?.newPrice?.toNumber()).toBe(2.4);
  expect(betslip.sheet.rows).toBe(rows);
  tap(3);
  // Three outcomes, the bet and the foot.
  expect(keys()).toHaveLength(5);
});

test("outcomes that are added to a placed bet stand apart", () => {
  for (const eventId of [1, 2, 3]) betslip.picks.add(selectionOf(eventId));
  // Outcomes 1 and 3 belong to the placed bet, so 2 moves behind the divider although it was added
  // before 3.
  betslip.edited.begin({ dudId: 7, cashOutAmount: new Decimal(5), eventIds: [1, 3] });
  expect(keys()).toEqual([
    "selection … 1",
    "selection … 3",
    "newEvents",
    "selection … 2",
    "bet …",
    "foot",
  ]);
});

test("outcomes that the bet builder combines are one row, after those of other games", () => {
  setSiteConfigJson({ betting_options: { coupon_tabs: { multiple_tab: { enabled: true } } } });
  // Only 1 and 2 are legs of the combined price. Outcome 3 is of the same game but isn't a leg, so
  // it keeps its own row below the match.
  betslip.builder.matches = new Map([[9, { odds: new Decimal(3), eventIds: [1, 2] }]]);
  for (const eventId of [1, 2, 3]) betslip.picks.add(selectionOf(eventId, { gameId: 9 }));
  betslip.picks.add(selectionOf(4));
  expect(keys()).toEqual(["selection … 4", "match … 9", "selection … 3", "bet …", "foot"]);
});

test.each<[how: string, take: (outcome: TappedOutcome) => void]>([
  ["a tapped price", (outcome) => betslip.toggleSelection(outcome)],
  ["a swiped card", (outcome) => betslip.addSelection(outcome)],
  ["a booking", (outcome) => betslip.booking.filler.fill([outcome], true)],
])("in place of %s, whoever may not bet yet reads how they can", (_road, take) => {
  // Added before the flavor changes, so it stays in the slip, while the second outcome is refused.
  tap(1);
  setCurrentFlavor("nalvori_am");
  enterBetslip(betslip, { balance: 250.5 });
  take({ eventId: 2, gameId: 2, price: 2 });
  expect(names()).toEqual(["SportBlockerSheet"]);
  expect(betslip.selections.map(({ eventId }) => eventId)).toEqual([1]);
});
