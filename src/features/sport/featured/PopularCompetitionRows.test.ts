/*
 * Feeds a small tree and then a change to the rows, and checks which competitions remain and in
 * what order.
 */
import { expect, test } from "vitest";
import { PopularCompetitionRows } from "./PopularCompetitionRows";

test("competitions come in the site's order, as long as they have games", () => {
  const data = new PopularCompetitionRows();
  // Competition 3 has place 4; 1 and 2 share the usual place 12, so their `order` decides. 4 has
  // no games yet.
  const competition = {
    1: { id: 1, order: 2, game: 3 },
    2: { id: 2, order: 1, game: 1 },
    3: { id: 3, order: 9, favorite_order: 4, game: 2 },
    4: { id: 4, order: 1, favorite_order: 1, game: 0 },
  };
  data.replaceAll({
    sport: { 1: { id: 1, region: { 5: { id: 5, alias: "Europe", competition } } } },
  });
  const ids = () => data.rows.map(({ id }) => id);
  expect(ids()).toEqual([3, 2, 1]);
  // `null` removes competition 3. Competition 4 gets a game and, with its place 1, comes first.
  const change = { 3: null, 4: { game: 1 } };
  data.applyUpdate({ sport: { 1: { region: { 5: { competition: change } } } } });
  expect(ids()).toEqual([4, 2, 1]);
});
