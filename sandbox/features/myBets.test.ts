/*
 * Plays bets through from placing to payout in a sandbox world, from the client's side. Most tests
 * log in, place singles, then move the world's clock or end a game, and compare the history, the
 * balance and the pushes with sums worked out by hand. World and client are shared variables,
 * rebuilt before each test. The tests of combinations and of each-way places call the return
 * functions directly, with hand-made bets.
 */
import { beforeEach, expect, test } from "vitest";
import type { Frame, JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import type { Item } from "../ItemStore";
import type { Verdict } from "../sport/markets/settleOutcome";
import { World } from "../World";
import type { Bet } from "./betslip/Bet";
import { placeReturnOf, returnOf } from "./my_bets/returns";

const minute = 60_000;

let world: World;
let client: ReturnType<typeof connectClient>;

beforeEach(async () => {
  // A fixed time: at others, a goal may suspend the market and refuse the bet.
  world = new World({ startsAt: Date.UTC(2026, 2, 14, 18) });
  client = connectClient(world);
  await client.openSession();
  await logIn("demo");
});

const logIn = (username: string) => client.request("login", { username, password: "demo" });

const player = (name = "demo") => world.players.get(name)!;

const detailsOf = ({ data }: Frame) => (data as { details: JsonObject }).details;

/**
 * Reads the logged-in player's bets; the tests below rely on getting them in the order of placing.
 */
async function readHistory(where: JsonObject = {}) {
  return detailsOf(await client.request("dud_history", { where })).bets as JsonObject[];
}

/** Places a single of 10 on each outcome, and accepts any price change. */
async function placeOn(events: readonly Item[]) {
  const bets = events.map(({ id }) => ({
    ...{ Type: 1, AcceptTypeId: 2, Amount: 10 },
    Events: [{ SelectionId: id, Coeficient: 0 }],
  }));
  // Awaited only after the clock has moved: an answer that waits for that clock would otherwise
  // block the line that moves it.
  const answer = client.request("create_bets", { bets });
  world.advance(3000);
  expect(await answer).toMatchObject({ data: { result: "OK" } });
}

test("bets are settled by the final score, and the winner is told", async () => {
  const game = world.sport.find(1, "live");
  game.setPrices("P1XP2", 2, 3, 4);
  // Subscribes before betting, because the settlement is a field that is removed right after its
  // push and can't be read later.
  await client.request("get", { source: "user", what: { profile: [] }, subscribe: true });
  await placeOn(game.market("P1XP2").events);
  while (!game.isOver) world.advance(minute);

  const bets = await readHistory();
  const scores = await client.request("get_match_scores", { match_id_list: [game.item.id] });
  const [{ score }] = detailsOf(scores) as unknown as [{ score: string }];
  // Splits at each non-digit, so "2:1" gives 2 and 1.
  const [home = 0, away = 0] = score.split(/\D/).map(Number);
  // The index follows the market's order of home, draw and away, and so that of the bets.
  const winner = home > away ? 0 : home === away ? 1 : 2;
  const payout = [20, 30, 40][winner];
  expect(bets.map((bet) => bet.payout)).toEqual([0, 1, 2].map((i) => (i === winner ? payout : 0)));
  expect(player().balanceOf()).toBe(250.5 - 30 + payout!);
  // Compared as text, so the keys must stand in the order in which the settlement writes them.
  const news = { [Number(bets[winner]?.id)]: { state: 3, amount: 10, win_amount: payout } };
  expect(JSON.stringify(client.pushes)).toContain(JSON.stringify(news));
});

test("a game that is broken off returns the stakes, and what is sold isn't paid twice", async () => {
  const game = world.sport.find(1, "live");
  game.setPrices("P1XP2", 2, 3, 4);
  await placeOn(game.market("P1XP2").events);
  const [sold] = player().bets.values();
  // Marks the first bet as cashed out without paying anything. Settling skips bets that aren't
  // open, so only two stakes of 10 come back and the balance ends 10 lower.
  player().bets.set(sold!.id, { ...sold!, outcome: 5 });
  game.end();
  expect((await readHistory()).map(({ outcome }) => outcome)).toEqual([5, 2, 2]);
  expect(player().balanceOf()).toBe(250.5 - 10);
});

test("one runner of a race wins", async () => {
  const [race] = world.sport.racecourse.races;
  await placeOn(race!.runners.map(({ event }) => event));
  world.advance(20 * minute);
  const outcomes = (await readHistory()).map(({ outcome }) => outcome);
  // Sorting puts the lost bets (1) before the won one (3), so the check holds for any number of
  // runners.
  expect(outcomes.sort()).toEqual([...outcomes.slice(1).fill(1), 3]);
});

// `unit` is the return for a stake of 1, with prices 2, 3 and 4 in order. A returned outcome
// counts as price 1. The trixie splits its stake over three pairs and one treble: 50 / 4 = 12.5.
// Of the patent's seven combinations only the single at 2 wins. The chain wins 2, stakes 1 of it
// again at 3, and so ends with 1 + 3 = 4.
test.each<[name: string, type: number, ended: string, unit: number, more?: JsonObject]>([
  ["multiple", 2, "won won", 6],
  ["multiple with a returned outcome", 2, "won returned", 2],
  ["multiple with a lost one", 2, "won lost", 0],
  // Odds are 2, 3 and 4. Of the pairs 2 × 3, 2 × 4 and 3 × 4 only the first has won.
  ["system", 3, "won won lost", 6 / 3, { SystemMinCount: 2 }],
  ["trixie", 5, "won won won", (6 + 8 + 12 + 24) / 4],
  ["patent", 12, "won lost lost", 2 / 7],
  ["chain", 4, "won won", 2 + 3 - 1],
  ["chain that breaks", 4, "lost won", 0],
])("a %s returns what its combinations do", (_name, type, ended, unit, more) => {
  const verdicts = ended.split(" ") as Verdict[];
  const outcomes = verdicts.map((_, index) => ({ price: index + 2, game: { id: index } }));
  const bet = { type, order: { ...more }, outcomes } as unknown as Bet;
  // Thirds and sevenths have no exact binary form, hence the tolerance.
  expect(returnOf(bet, verdicts)).toBeCloseTo(unit, 10);
});

// At price 11 the profit is 10; a fifth of it plus the stake gives 3. A bet without outcomes
// returns its stake, 1.
test("each way, a place pays a fifth of the win", () => {
  const bet = { type: 1, order: {}, outcomes: [{ price: 11 }] } as unknown as Bet;
  expect([returnOf({ ...bet, outcomes: [] }, []), placeReturnOf(bet, ["placed"])]).toEqual([1, 3]);
});

test("one player has 500 bets of every kind, to be found by filter", async () => {
  await logIn("demo-history");
  const all = await readHistory({ from_date: world.clock.seconds - 30 * 24 * 3600 });
  expect(all).toHaveLength(500);
  const count = (name: string) => new Set(all.map((bet) => bet[name])).size;
  expect([count("type"), count("outcome")]).toEqual([23, 5]);
  const some = await readHistory({ outcome: 1, dud_type: 2, sport_ids: [1] });
  expect(some.length).toBeGreaterThan(0);
  expect(some.length).toBeLessThan(30);
  const [one] = some;
  expect(await readHistory({ dud_id: String(one?.id) })).toMatchObject([{ id: one?.id }]);
});

test("whoever looks at a top winner's bet sees that its games have ended", async () => {
  const [top] = detailsOf(await client.request("get_top_winning_bets")) as unknown as JsonObject[];
  const bet = detailsOf(await client.request("check_dud_status", { dud_id: top?.DudId }));
  // A missing end time becomes NaN, which fails the comparison below.
  const ends = (bet.SelectionList as JsonObject[]).map(({ EndTime }) => Number(EndTime));
  expect(Math.max(...ends)).toBeLessThan(world.clock.seconds);
});

test("a bet is given away once, to a player, who gets what it wins", async () => {
  const game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3, 4);
  await placeOn(game.market("P1XP2").events.slice(0, 1));
  const [id] = player().bets.keys();
  const give = async (email: string) => {
    const { data } = await client.request("send_gift_dud", { dud_id: id, email });
    return (data as JsonObject).ErrorId;
  };
  expect(await give("stranger@example.com")).toBe("ClientNotFound");
  expect(await give("demo@example.com")).toBe("ClientNotFound");
  expect(await give("demo-dollar@example.com")).toBeUndefined();
  // The bet is already marked as a gift, which is checked before the receiver is looked up.
  expect(await give("demo-empty@example.com")).toBe("DudGiftAlreadyUsed");
  await logIn("demo-dollar");
  const gifts = detailsOf(await client.request("get_gifted_bets", { from_date: 0 }));
  expect(gifts).toMatchObject([
    { Id: id, ClientLogin: "demo", Events: [{ Team1: expect.any(String) }] },
  ]);
  game.end();
  // The bet stays in the giver's list, but settling finds the receiver by email and books the
  // payout there.
  expect(player("demo-dollar").balanceOf()).toBe(1210);
});
