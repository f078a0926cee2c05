import { expect, test } from "vitest";
import type { DudType } from "@/core/config/couponTabs";
import { type SelectionFields, selectionOf } from "~tests/selectionOf";
import { markConflicts } from "./markConflicts";
import { validateCardSelections } from "./validateCardSelections";

const [apart, short, long, broken] = [
  "COUPON.OUTCOMES_CANNOT_BE_COMBINED",
  "COUPON.OUTCOMES_LIST_TO_SHORT_WARNING",
  "COUPON.OUTCOMES_LIST_TO_LONG_WARNING",
  "COUPON.SELECTIONS_HAS_BROKEN_EVENTS",
];

test.each<[type: DudType, count: number, first: SelectionFields, problem?: string]>([
  ["single", 1, {}],
  ["single", 1, { chainingNotAllowed: true }],
  ["single", 1, { broken: true }, broken],
  ["multiple", 1, {}, short],
  ["multiple", 2, {}],
  ["multiple", 2, { broken: true }, broken],
  ["multiple", 2, { chainingNotAllowed: true, broken: true }, apart],
  ["chain", 1, {}, short],
  ["system", 2, {}, short],
  ["system", 16, {}],
  ["system", 17, {}, long],
])("a %s of %i, the first %j: %s", (type, count, first, problem) => {
  const selections = Array.from({ length: count }, (_, index) =>
    selectionOf(index + 1, index ? {} : first),
  );
  expect(validateCardSelections(type, selections)?.key).toBe(problem);
});

test.each<[expressIds: readonly (number | undefined)[], inConflict: readonly number[]]>([
  [[5, 7], []],
  [
    [5, 5],
    [1, 2],
  ],
  [
    [5, undefined],
    [1, 2],
  ],
  [
    [5, 5, 7],
    [1, 2],
  ],
])("of one game with the express ids %j, %j don't combine", (expressIds, inConflict) => {
  const selections = expressIds.map((expressId, index) =>
    selectionOf(index + 1, { gameId: 1, expressId }),
  );
  const findMarked = (legs: readonly number[] = []) => {
    const matches = new Map([[1, { odds: selections[0]!.price!, eventIds: legs }]]);
    return markConflicts([...selections, selectionOf(9)], matches)
      .filter(({ hasConflict }) => hasConflict)
      .map(({ eventId }) => eventId);
  };
  expect(findMarked()).toEqual(inConflict);
  expect(findMarked([1, 2, 3])).toEqual([]);
});
