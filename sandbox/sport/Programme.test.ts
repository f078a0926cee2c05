/*
 * Runs simulated worlds from a fixed start time and checks the list of games, the margin in the
 * prices and what a subscribed client receives. The first two tests read the store directly. The
 * last one goes through a client session, and its steps build on each other: each expected push
 * holds only what changed since the one before.
 */
import { expect, test } from "vitest";
import { connectClient } from "../connectClient";
import type { Item } from "../ItemStore";
import { World } from "../World";

const startsAt = Date.UTC(2030, 4, 4, 18);

test("a busy evening has thirty sports, races, and 1800 games, 500 of them live", {
  timeout: 20_000,
}, () => {
  const { sport } = new World({ startsAt, size: "busy" });
  const games = [...sport.games];
  const live = games.filter((game) => game.isLive);
  const markets = games.reduce((sum, { item }) => sum + item.children.size, 0);
  // Thirty sports, plus one root for each of the four kinds of races.
  expect(sport.store.roots.size).toBe(34);
  // One digit tolerates a deviation below 0.05, so about 1710 to 1890 games pass. Zero digits
  // tolerate 0.5, so about 250 to 750 live ones do.
  expect(games.length / 1800).toBeCloseTo(1, 1);
  expect(live.length / 500).toBeCloseTo(1, 0);
  expect(markets / games.length).toBeGreaterThan(10);
});

test("through the evening all games have their markets, and the bookmaker a margin", () => {
  const world = new World({ startsAt });
  const first = [...world.sport.games];
  for (let time = 0; time < 180; time += 20) {
    for (const { item } of world.sport.games) {
      expect(item.fields.markets_count).toBe(item.children.size);
      expect(item.children.size).toBeGreaterThan(0);
      for (const market of item.children.values()) expectMargin(market);
    }
    world.advance(20 * 60_000);
  }
  expect(world.sport.games.size).toBe(first.length);
  expect(first.filter((game) => game.isOver).length).toBeGreaterThan(10);
});

function expectMargin({ fields, children }: Item) {
  const prices = Array.from(children.values(), (event) => event.fields.price as number);
  // Outcomes that can't win any more have no price. With a price close to 1, no margin is left to check.
  const open = prices.filter((price) => price > 0);
  if (open.length === 0 || Math.min(...open) < 1.05) return;
  // Two of the three double chances win, so their inverse prices add up to twice the usual sum.
  // With one winner, prices of 1.9, 3.4 and 4.1 give 0.526 + 0.294 + 0.244 = 1.064, which is
  // within the limits.
  const winners = fields.type === "1X12X2" ? 2 : 1;
  const margin = open.reduce((sum, price) => sum + 1 / price, 0) / winners;
  // Name and prices stand on both sides so that a failure shows which market broke the limits.
  expect([fields.name, margin > 1.04 && margin < 1.08, ...prices]).toEqual([
    fields.name,
    true,
    ...prices,
  ]);
}

test("a change by hand is pushed as a minimal delta, and stays until `resume`", async () => {
  const world = new World({ startsAt });
  const client = connectClient(world);
  await client.openSession();
  const what = { game: ["is_blocked"], market: ["id"], event: ["price"] };
  const where = { sport: { id: 1 }, market: { type: "P1XP2" } };
  await client.request("get", { source: "betting", what, where, subscribe: true });
  async function nextPushes() {
    world.push();
    await new Promise((resolve) => setTimeout(resolve, 1));
    return client.pushes.splice(0).map(({ data }) => data);
  }
  const game = world.sport.find(1, "live");
  const { item, events } = game.market("P1XP2");
  const prices = () => events.map((event) => event.fields.price);

  game.setPrices("P1XP2", 1.9, 3.4, 4.1);
  // Drops the changes up to here, so that the next push differs by the first price alone.
  await nextPushes();
  game.setPrices("P1XP2", 1.95, 3.4, 4.1);
  const event = { [events[0]!.id]: { price: 1.95 } };
  expect(await nextPushes()).toEqual([
    { 1: { game: { [game.item.id]: { market: { [item.id]: { event } } } } } },
  ]);

  game.suspend();
  expect(await nextPushes()).toEqual([{ 1: { game: { [game.item.id]: { is_blocked: 1 } } } }]);
  // A live game updates itself at least every two minutes, so updates do run in these five, yet
  // leave the held prices and the block alone.
  world.advance(300_000);
  expect([game.item.fields.is_blocked, ...prices()]).toEqual([1, 1.95, 3.4, 4.1]);
  game.suspend("P1XP2");
  expect(prices()).toEqual([0, 0, 0]);
  game.resume("P1XP2");
  expect(prices()).not.toContain(0);
  await nextPushes();

  game.end();
  const added = world.sport.add(1, -10);
  expect(added.isLive).toBe(true);
  expect(await nextPushes()).toEqual([
    {
      1: {
        game: expect.objectContaining({ [game.item.id]: null, [added.item.id]: expect.anything() }),
      },
    },
  ]);
});
