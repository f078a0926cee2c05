/*
 * Checks which games need a combined price: two outcomes with different express ids don't, two
 * with equal or missing ids do, and a single outcome doesn't.
 */
import { expect, test } from "vitest";
import { createSelection } from "../BetslipSelection";
import { groupSelectionsByMatch } from "./groupSelectionsByMatch";

test.each([
  [[5, 7], []],
  [[5, 5], [3]],
  [[5, undefined], [3]],
  [[5], []],
])("outcomes of one game with the express ids %j need a price together: %j", (ids, games) => {
  const selections = ids.map((expressId, eventId) => ({
    ...createSelection({ eventId, gameId: 3, price: 2 }),
    expressId,
  }));
  expect([...groupSelectionsByMatch(selections).keys()]).toEqual(games);
});
