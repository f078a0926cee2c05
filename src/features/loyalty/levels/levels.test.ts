/*
 * Checks the calculations behind the loyalty levels without rendering anything: the progress line,
 * the choice of a group's picture, the rows with their bonuses, and the reading of colours.
 * `createGroup` supplies the groups for the tests of pictures and rows.
 */
import { Decimal } from "decimal.js";
import { expect, test } from "vitest";
import type { LoyaltyGroupLevel, LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { findNearestGroup } from "./findNearestGroup";
import { findLevelRows } from "./LevelRow";
import { loyaltyProgress } from "./loyaltyProgress";
import { parseHexColor } from "./parseHexColor";

/**
 * Points follow from the ids: level 2 runs from 200 to 300. The parameter's type demands at least
 * one id, which is why `first` and `last` can be asserted to exist; with just one, they are the
 * same object.
 */
function createGroup(alias: string, ...ids: [number, ...number[]]): LoyaltyLevelGroup {
  const items = ids.map(
    (id, index): LoyaltyGroupLevel => ({
      id,
      alias: String(id),
      order: index + 1,
      minPoint: 100 * id,
      maxPoint: 100 * id + 100,
    }),
  );
  const [first, last] = [items[0]!, items.at(-1)!];
  return {
    id: first.id,
    alias,
    order: 0,
    title: alias,
    src: "",
    levelColor: "",
    items,
    first,
    last,
  };
}

// In the third row, 50 of the 200 points between the bounds are reached, which makes 0.25. Points
// beyond either bound must give exactly 0 or 1.
test.each([
  [0, 0, 0, 0],
  [30, 0, 0, 0.3],
  [150, 100, 300, 0.25],
  [400, 100, 300, 1],
  [50, 100, 300, 0],
  // Bounds that are equal.
  [99, 100, 100, 0],
  [100, 100, 100, 1],
])("with %s points in a group from %s to %s, the line is filled by %s", (...numbers) => {
  const [points, minimum, maximum, share] = numbers;
  expect(loyaltyProgress(points, minimum, maximum)).toBe(share);
});

test("a level that no group holds has the picture of the nearest one", () => {
  const groups = [createGroup("Low", 1, 2, 4), createGroup("High", 5, 8)];
  const pictureOf = (id: number) => findNearestGroup(groups, id)?.alias;
  // Level 3 is missing from the items of "Low" but lies between its first and last id, so it
  // counts as inside. Level 0 falls back to the first group, and 12 to the last.
  expect([0, 3, 6, 12].map(pictureOf)).toEqual(["Low", "Low", "High", "High"]);
  expect(findNearestGroup([], 3)).toBeUndefined();
});

test("each level has its own bonus, whatever the first and the last one bring", () => {
  const levels = [1, 2, 3, 4].map((id) => ({ id, name: `Level ${id}`, minPoint: 100 * id }));
  const bonus = (levelId: number, amount: number, currency = "EUR") => ({
    levelId,
    amount: new Decimal(amount),
    currency,
  });
  // Level 2 has a second bonus in a currency that isn't asked for, and level 3 a bonus of zero,
  // which must count as none.
  const levelUpBonuses = [bonus(2, 10), bonus(2, 99, "USD"), bonus(3, 0), bonus(4, 20)];
  const rowsOf = (...ids: [number, ...number[]]) =>
    findLevelRows(createGroup("Any", ...ids), { levels, levelUpBonuses }, "EUR").map(
      ({ id, bonus }) => [id, bonus?.toNumber()],
    );
  expect(rowsOf(1, 2, 3)).toEqual([
    [1, undefined],
    [2, 10],
    [3, undefined],
  ]);
  expect(rowsOf(4)).toEqual([[4, 20]]);
  // Level 5 isn't among `levels`, and then even the known level 4 gets no row.
  expect(rowsOf(4, 5)).toEqual([]);
});

test("what is no colour becomes the usual one", () => {
  // The rejected ones lack the "#", have eight digits, contain letters beyond F, or are empty.
  const colors = ["#1A2B3C", "1A2B3C", "#1A2B3C4D", "#GGHHII", ""].map(parseHexColor);
  expect(colors).toEqual(["#1A2B3C", ...Array.from({ length: 4 }, () => "#FEE27E")]);
});
