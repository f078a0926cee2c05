/*
 * Tests races and the bets on them in a whole sandbox world, new for each test. Races are run by
 * advancing the world's clock, so nothing waits for real time. Race cards and results are read
 * from the world directly, while bets go through a connected client that logs in first. What a
 * test needs from a race is taken before the clock moves on, because a finished race leaves the
 * racecourse.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import { World } from "../World";

/**
 * `Date.UTC` counts months from zero, so 2 is March.
 */
const startsAt = Date.UTC(2026, 2, 14, 18);

test("the feed has a card for each race that is run, with all of its runners", () => {
  const world = new World({ startsAt });
  const unknown: string[] = [];
  for (const { item, kind, runners } of world.sport.racecourse.races) {
    const answer = world.routes.answer({ method: "GET", url: `/rc/${item.id}.json`, host: "h" });
    // Collects kinds without a card instead of failing, so the check after the loop can name
    // exactly which they are.
    if (answer?.status !== 200) unknown.push(kind);
    else
      expect((answer.body as { selections: JsonObject[] }).selections).toHaveLength(runners.length);
  }
  expect([...new Set(unknown)]).toEqual(["futureRaces", "specials"]);
});

test("three runners are placed, one of two is ahead, and a race is followed by another", () => {
  const world = new World({ startsAt });
  const { racecourse } = world.sport;
  const race = racecourse.next("horses");
  // Keeps one function per runner and market. They are made before the race and called after it,
  // when the result is there.
  const judges = [...race.item.children.values()].map((market) =>
    [...market.children.values()].map((event) => race.judge(event)),
  );
  const count = racecourse.races.size;
  world.advance(20 * 60_000);
  const won = judges.map((market) => market.filter((judge) => judge() === "won").length);
  // The number of winners in each market: the second one is for places and has three.
  expect(won).toEqual([1, 3, 1, 1, 1]);
  // The race is gone, yet the number of races is the same, so another has taken its place.
  expect([racecourse.races.has(race), racecourse.races.size]).toEqual([false, count]);
});

test("a starting price is paid, and each way as many places as were promised", async () => {
  const world = new World({ startsAt });
  const client = connectClient(world);
  await client.openSession();
  await client.request("login", { username: "demo", password: "demo" });
  // The first race pays for an extra place.
  const { runners } = world.sport.racecourse.next("horses");
  const bet = { Type: 1, AcceptTypeId: 0, Amount: 5, EachWay: true };
  // A bet on each runner covers the winner and all places, whatever the result is.
  for (const { event } of runners) {
    const Events = [{ SelectionId: event.id, Coeficient: -1 }];
    await client.request("create_bets", { bets: [{ ...bet, Events }] });
  }
  world.advance(20 * 60_000);
  const bets = [...world.players.get("demo")!.bets.values()];
  const payouts = bets.map(({ payout }) => Number(payout)).sort((one, other) => other - one);
  // Four bets pay more than their stake of 5: three places and the extra one.
  expect(payouts.filter((payout) => payout > 5)).toHaveLength(4);
  expect(payouts[0]).toBeGreaterThan(10);
});

test("one order of the first two wins, and pays as much where all orders were bet on", async () => {
  const world = new World({ startsAt });
  const client = connectClient(world);
  await client.openSession();
  await client.request("login", { username: "demo", password: "demo" });
  const ids = world.sport.racecourse.next("horses").runners.map(({ event }) => event.id);
  const place = (type: number, amount: number, runners: readonly number[]) => {
    const bets = runners.map((event_id) => ({ event_id, price: -1 }));
    return client.request("do_dud", { type, amount, bets, odd_type: 0 });
  };
  // All ordered pairs of different runners: eight runners would give 8 × 7 = 56.
  const pairs = ids.flatMap((one) => ids.filter((id) => id !== one).map((id) => [one, id]));
  // Placed one after the other, so the bets stand in the order of the pairs, and the combined one
  // comes last.
  for (const pair of pairs) await place(40, 1, pair);
  // Covers as many orders as there are pairs, so each order carries a stake of 1, like the single
  // bets.
  await place(42, pairs.length, ids);
  const markets = [...world.players.get("demo")!.bets.values()].map(({ events }) =>
    (events as JsonObject[]).map(({ market_name }) => market_name),
  );
  expect(markets[0]).toEqual(["1st", "2nd"]);
  expect(new Set(markets.at(-1))).toEqual(new Set(["Any order"]));
  world.advance(30 * 60_000);
  const bets = [...world.players.get("demo")!.bets.values()];
  const wins = bets.filter(({ outcome }) => outcome === 3);
  // One pair fewer than all has lost; the two wins are the right pair and the combined bet.
  expect(bets.map(({ outcome }) => outcome).sort()).toEqual([...pairs.slice(1).map(() => 1), 3, 3]);
  expect(wins[0]?.payout).toBeGreaterThan(1);
  expect(wins.map(({ type, payout }) => [type, payout])).toEqual([
    [40, wins[0]?.payout],
    [42, wins[0]?.payout],
  ]);
});
