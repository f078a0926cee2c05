/*
 * Runs the controller against a fake backend, from the request it sends through the first answer
 * to a later push. It checks the counts of games per region, which region is open, and that a
 * region deleted by the push leaves the list.
 */
import { expect, test } from "vitest";
import { FakeBackend } from "~tests/FakeBackend";
import { isOpen, regionKey } from "../lists/Folding";
import { RegionCompetitionsController } from "./RegionCompetitionsController";

test("the competitions of one sport by region, with the region that the player comes from open", () => {
  const backend = new FakeBackend();
  const page = new RegionCompetitionsController(backend);
  page.start(4, 7);
  const [request] = backend.sent;
  expect(request?.params).toMatchObject({ where: { game: {}, sport: { id: 4 } }, subscribe: true });
  // Some backends send numbers as strings.
  const competition = { 20: { id: 20, order: 5, game: "10" }, 21: { id: 21, order: 2, game: 3 } };
  // Region 7 adds up to 10 + 3 = 13, where joining the string would give "103". Region 8 has no
  // competitions at all, so it counts 0.
  const region = { 7: { id: 7, competition }, 8: { id: 8, order: 1 } };
  const data = { sport: { 4: { id: 4, name: "Tennis", region } } };
  backend.answer("REGION_COMPETITIONS_4", { subid: "1", data });
  const games = () => page.sport?.regionsList.map(({ id, count }) => [id, count]);
  expect(games()).toEqual([
    [7, 13],
    [8, 0],
  ]);
  expect([7, 8].map((id) => isOpen(page.openRegions, regionKey(4, id)))).toEqual([true, false]);
  backend.push("1", { sport: { 4: { region: { 7: null } } } });
  expect(games()).toEqual([[8, 0]]);
  page.dispose();
});
