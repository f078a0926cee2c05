/*
 * Checks which bets are offered for a number of picks, in which order, and how many bets each card
 * holds. Most cases go through `offer`, which asks for the bets of the complex tab without any bet
 * builder prices and leaves out the singles. The test of the multiple calls `offerBets` directly.
 */
import { expect, test } from "vitest";
import { couponTab } from "@/core/config/couponTabs";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { type SelectionFields, selectionOf } from "~tests/selectionOf";
import { offerBets } from "./offerBets";
import { offerBetsOfTab } from "./offerBetsOfTab";

const complexTab = couponTab("complexTab")({ enabled: true }, "");

/** The kinds of bets on offer, each with its number of bets: "yankee 11". */
const offer = (count: number, more: SelectionFields = {}) =>
  offerBetsOfTab(
    complexTab,
    Array.from({ length: count }, (_, index) => selectionOf(index + 1, index ? {} : more)),
    new Map(),
    2,
  )
    .filter(({ type }) => type !== "single")
    .map(({ type, betCount }) => `${type} ${betCount}`);

/**
 * What remains when the outcomes can't all be combined: these kinds are offered by count alone.
 * Four outcomes make 4 * 3 / 2 = 6 doubles.
 */
const ofAny = {
  3: ["chainCollapsed 1", "multipleDouble 3"],
  4: ["chainCollapsed 1", "multipleDouble 6", "multipleTreble 4"],
};

// The yankee's 11 bets are 6 doubles, 4 trebles and 1 fourfold; lucky15 adds the 4 singles.
test.each<[count: number, offered: readonly string[]]>([
  [1, []],
  [2, ["double 1", "chainCollapsed 1"]],
  [3, ["treble 1", ...ofAny[3], "trixie 4", "patent 7"]],
  [4, ["singleFold 1", ...ofAny[4], "lucky15 15", "yankee 11"]],
  [
    5,
    [
      "singleFold 1",
      "fold 5",
      "chainCollapsed 1",
      "multipleDouble 10",
      "multipleTreble 10",
      "lucky31 31",
      "superYankee 26",
    ],
  ],
])("%i outcomes make %j", (count, offered) => {
  expect(offer(count)).toEqual(offered);
});

test("what can't be combined is only offered in parts; what is suspended for a moment, in whole", () => {
  expect(offer(3, { chainingNotAllowed: true })).toEqual(ofAny[3]);
  expect(offer(4, { gameId: 2 })).toEqual(ofAny[4]);
  expect(offer(4, { broken: true })).toEqual(offer(4));
  setSiteConfigJson({
    betting_options: { restricted_competitions: { enabled: true, competitions: [9] } },
  });
  expect(offer(3, { competitionId: 9 })).toEqual(ofAny[3]);
  expect(offer(4, { competitionId: 9 })).toEqual(offer(4));
});

test("a multiple is one bet, however many outcomes it has", () => {
  const selections = Array.from({ length: 100 }, (_, index) => selectionOf(index + 1));
  // With both sizes at 100, there are 100 - 100 = 0 steps to multiply, so the count stays at
  // exactly 1.
  expect(offerBets(["multiple"], selections, 2)).toMatchObject([{ betCount: 1 }]);
});

test("outcomes of one game alone are single bets", () => {
  // Such picks are narrowed down to the kind "single", which `offer` filters out, hence the empty
  // list.
  expect(offer(2, { gameId: 2, expressId: 5 })).toEqual([]);
});
