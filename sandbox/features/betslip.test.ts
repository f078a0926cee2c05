/*
 * Tests the betslip's commands through a connected client, from the request to the player's
 * balance and list of bets. Each test gets a new world with a logged-in player and two football
 * games at known prices, so stakes and winnings can be worked out by hand. Time passes only where
 * a test calls world.advance, which the delayed answers depend on. Most tests go through place,
 * which fills in a usual bet and boils the answer down to one value.
 */
import { beforeEach, describe, expect, test } from "vitest";
import type { JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import type { Game } from "../sport/Game";
import { World } from "../World";

let world: World;
let coming: Game;
let live: Game;
let client: ReturnType<typeof connectClient>;

beforeEach(async () => {
  world = new World();
  client = connectClient(world);
  await client.openSession();
  await client.request("login", { username: "demo", password: "demo" });
  // Fixed prices make the first outcome cost 2 in both games, which is also what pick expects
  // unless told otherwise.
  [coming, live] = [world.sport.find(1, "coming"), world.sport.find(1, "live")];
  for (const game of [coming, live]) game.setPrices("P1XP2", 2, 3.4, 4);
});

/**
 * Looks the player up on every call, so that balances and bets are read as they are at that
 * moment.
 */
const demo = () => world.players.get("demo")!;

/**
 * Coeficient is the price the player believes to get, not the one the game has. Passing another
 * number plays a player whose betslip is out of date.
 */
const pick = (game: Game, Coeficient = 2) => {
  const [home] = game.market("P1XP2").events;
  return { SelectionId: home!.id, Coeficient };
};

/** Returns "OK", or the refusal's reason or code. */
const place = async (...bets: JsonObject[]) => {
  // The fields of a given bet win over these, so a test names only what matters to it. An empty
  // object is a valid single bet of 10.
  const usual = { Type: 1, AcceptTypeId: 0, Amount: 10, Events: [pick(coming)] };
  const orders = bets.map((bet) => ({ ...usual, ...bet }));
  const { code, data } = await client.request("create_bets", { bets: orders });
  const { result, ErrorId } = data as JsonObject;
  return result ?? ErrorId ?? code;
};

// 200 alone would be covered by the balance of 250.5, but 200 and 60 make 260, so neither is paid.
// The two bets of 10 afterwards leave 230.5.
test("bets are paid all together or not at all", async () => {
  expect(await place({ Amount: 200 }, { Amount: 60 })).toBe(20);
  expect([demo().balanceOf(), demo().bets.size]).toEqual([250.5, 0]);
  const both = [pick(coming), pick(world.sport.find(2, "coming"), 0)];
  expect(await place({}, { Type: 2, AcceptTypeId: 2, Events: both })).toBe("OK");
  expect([demo().balanceOf(), demo().bets.size]).toEqual([230.5, 2]);
});

// The price is 2. AcceptTypeId 0 refuses any difference, while 1 accepts a better price than
// expected: 1.9 passes, 2.1 doesn't.
test.each<[reason: string, bet: () => JsonObject]>([
  ["PriceWasChanged", () => ({ Events: [pick(coming, 1.9)] })],
  ["OK", () => ({ Events: [pick(coming, 1.9)], AcceptTypeId: 1 })],
  ["PriceWasChanged", () => ({ Events: [pick(coming, 2.1)], AcceptTypeId: 1 })],
  ["SelectionNotFound", () => ({ Events: [{ SelectionId: 1, Coeficient: 2 }] })],
  ["WrongCombination", () => ({ Events: [pick(coming), pick(coming)], Type: 2 })],
  ["ClientDudMinStakeLimitError", () => ({ Amount: 0.05 })],
])("%s: one of the bookmaker's answers", async (reason, bet) => {
  expect(await place(bet())).toBe(reason);
});

// Type 5 takes three outcomes here and refuses four. A system's SystemMinCount has to be lower
// than the number of outcomes: 3 of 4 is fine, 4 of 4 isn't.
test.each([
  ["OK", 5, 3, {}],
  ["WrongCombination", 5, 4, {}],
  ["OK", 3, 4, { SystemMinCount: 3 }],
  ["WrongCombination", 3, 4, { SystemMinCount: 4 }],
  ["WrongCombination", 2, 2, { EachWay: true }],
  ["DudTypeError", 99, 2, {}],
])("%s: type %i of %i outcomes with %j", async (reason, Type, count, more) => {
  // One outcome from each of several games, so that no refusal comes from combining outcomes of
  // the same game.
  const games = [...world.sport.games].filter((game) => !game.isLive).slice(0, count);
  for (const game of games) game.setPrices("P1XP2", 2, 3.4, 4);
  expect(await place({ Type, Events: games.map((game) => pick(game)), ...more })).toBe(reason);
});

test("a multiple of the day wins its bonus on top", async () => {
  const { data } = await client.request("get_predefined_multiples");
  const [{ Id, Selections }] = (data as JsonObject).details as [
    { Id: string; Selections: JsonObject[] },
  ];
  // A price of 0 together with AcceptTypeId 2 means that the player takes whatever the price is.
  const Events = Selections.map(({ SelectionId }) => ({ SelectionId, Coeficient: 0 }));
  const bet = { Type: 2, AcceptTypeId: 2, Events, PredefinedMultipleId: Id };
  expect(await place(bet)).toBe("OK");
  const [placed] = demo().bets.values();
  // The stake is 10 and the bonus 5 percent: total price times 10 times 1.05, compared with a
  // tolerance of 0.05.
  expect(placed?.possible_win).toBeCloseTo(Number(placed?.k) * 10 * 1.05, 1);
});

test("what is combined in one game counts once towards the bonus of a multiple", async () => {
  const { id: DudBuilderMatchId } = coming.item;
  const goals = coming.market("OverUnder").events.find(({ fields }) => fields.type === "Under");
  const built = [pick(coming), { SelectionId: goals!.id }].map((one) => ({
    ...one,
    DudBuilderMatchId,
  }));
  const others = [...world.sport.games].filter((game) => !game.isLive && game !== coming);
  for (const game of others.slice(0, 2)) game.setPrices("P1XP2", 2, 3.4, 4);
  const bonusOf = async (count: number) => {
    const Events = [...built, ...others.slice(0, count).map((game) => pick(game))];
    expect(await place({ Type: 2, AcceptTypeId: 2, Events })).toBe("OK");
    return [...demo().bets.values()].at(-1)?.bonus;
  };
  // With one other game there are three outcomes but only two games, hence no bonus. With two
  // others there are three games, and a bonus appears.
  expect([await bonusOf(1), await bonusOf(2)]).toEqual([undefined, expect.any(Number)]);
});

test("outcomes of one game combine where their markets say so; each way costs twice", async () => {
  const { store } = world.sport;
  const markets = [...coming.item.children.values()].slice(0, 2);
  const Events = markets.map(({ children }) => ({ SelectionId: [...children.keys()][0]! }));
  const bet = { Type: 2, AcceptTypeId: 2, Events, EachWay: true };
  // Different express_id values let the two markets of one game be combined, and ew_allowed lets
  // their outcomes be bet each way.
  markets.forEach((market, index) => {
    store.change(market, { express_id: index });
    for (const event of market.children.values()) store.change(event, { price: 2, ew_allowed: 1 });
  });
  // The stake is 10, so the each-way bet has to take 20 in a single movement.
  expect(await place(bet)).toBe("OK");
  expect(demo().movements).toMatchObject([{ amount: -20 }]);
  store.change(coming.item, { express_min_len: 1 });
  expect(await place(bet)).toBe("SelectionSinglesOnly");
});

// The old bet of 10 is worth 9.5. Adding 3 makes a stake of 12.5; expecting only 9 with
// AcceptTypeId 1 still yields 9.5, whereas expecting 100 is refused. The spread order comes last
// in the request, so its AcceptTypeId replaces the 2.
test.each<[outcome: string, order: JsonObject, stake?: number]>([
  ["OK", { Amount: 9.5, AdditionalAmount: 3 }, 12.5],
  ["OK", { Amount: 9, AcceptTypeId: 1, IsBonusMoney: true }, 9.5],
  ["AmountChanged", { Amount: 100, AcceptTypeId: 1 }],
  ["NegativeAmount", { Amount: 9.5, AdditionalAmount: -9 }],
])("%s: a placed bet is changed into one with %j", async (outcome, order, stake) => {
  await place({});
  const [OldDudId = 0] = demo().bets.keys();
  const Events = [pick(world.sport.find(2, "coming"), 0)];
  expect(await place({ AcceptTypeId: 2, Events, OldDudId, ...order })).toBe(outcome);
  // The old bet stays in the list, so the new one is the second. After a refusal there is none,
  // which matches the missing stake.
  const [, next] = demo().bets.values();
  expect(next?.amount).toBe(stake);
  // The new bet doesn't count as paid with a bonus, so it can be cashed out or changed again.
  if (next) expect(next.is_bonus_money).toBe(false);
});

test("on a live game the bookmaker waits, and sees what happens meanwhile", async () => {
  // Not awaited yet, because the answer must still be pending while the clock moves. The game is
  // suspended after 2900 ms, and the delay of 3000 ms ends during the next 200.
  const answer = place({ Events: [pick(live)] });
  world.advance(2900);
  expect(demo().bets.size).toBe(0);
  live.suspend();
  world.advance(200);
  expect(await answer).toBe("MatchSuspended");
});

describe("a player with bonuses", () => {
  const bonus = () => world.players.get("demo-bonus")!;

  // Runs after the outer beforeEach, so this login takes over the connection on which "demo" was
  // logged in.
  beforeEach(() => client.request("login", { username: "demo-bonus", password: "demo" }));

  test("has free bets, which cost nothing and serve once", async () => {
    const { data } = await client.request("get_freebets_for_betslip_v3", { Type: 1 });
    const { details } = data as { details: JsonObject[] };
    expect(details.map(({ id }) => id)).toEqual([501, 503]);
    // A free bet has to be staked with exactly its amount, 10. The first bet uses it up, so the
    // second no longer finds it.
    const free = { ClientBonusId: 501, Amount: 10 };
    expect([await place(free), await place(free)]).toEqual(["OK", "BonusNotFound"]);
    expect(bonus().movements).toEqual([]);
  });

  // A missing purse means that the bet was refused and no money may have moved. Free bet 501 fails
  // with 11 because it is worth 10, while boost 503 only has an upper limit.
  test.each<[reason: string | number, bet: JsonObject, purse?: string]>([
    ["OK", { IsBonusMoney: true }, "sport_bonus"],
    ["OK", { IsFreeDudMoney: true }, "bonus_money"],
    ["BonusNotFound", { IsBonusMoney: true, Amount: 31 }],
    [20, { IsFreeDudMoney: true, Amount: 16 }],
    ["InvalidClientBonus", { ClientBonusId: 501, Amount: 11 }],
    ["BoostBonusMaxAmountExceeded", { ClientBonusId: 503, Amount: 51 }],
  ])("%s: a bet with %j", async (reason, bet, purse) => {
    expect(await place(bet)).toBe(reason);
    expect(bonus().movements.map((movement) => movement.purse)).toEqual(purse ? [purse] : []);
  });
});

// The limit is 50,000. Five times that is paid as 250,000 at first, and 100,000 remains once the
// player accepts the lower offer. Six times is paid back in full, and accepting afterwards changes
// nothing.
test.each([
  [2, "accepted", 2, 100_000, 100_000],
  [5, "offered less at a lower price", 0, 250_000, 100_000],
  [6, "turned down", -2, 0, 0],
])("a super bet of %i times the limit is %s", async (times, _what, status, paid, paidInTheEnd) => {
  demo().change({ is_super_dud_available: true, balance: 1_000_000 });
  const max = 50_000;
  expect(await place({ Amount: max + 1 })).toBe("ClientDudStakeLimitError");
  expect(await place({ Amount: times * max, IsSuperDud: true, AcceptTypeId: -1 })).toBe("OK");
  world.advance(5000);
  const [id = 0] = demo().bets.keys();
  expect(demo().profile.fields.super_dud).toMatchObject({ [id]: { super_dud_status: status } });
  expect(1_000_000 - demo().balanceOf()).toBe(paid);
  await client.request("super_dud_answer", { dud_id: id, accept: true });
  expect(1_000_000 - demo().balanceOf()).toBe(paidInTheEnd);
});

// The system splits 10 over three doubles, each paying 4 times its share: 40. The multiple wins 2
// × 2 × 2 × 10 = 80, plus a bonus of 3.5.
test.each<[what: string, bet: JsonObject, win: number]>([
  ["a system", { Type: 3, SystemMinCount: 2 }, 40],
  ["a multiple with a bonus", { Type: 2 }, 83.5],
])("%s promises the same once the bookmaker has taken it", async (_what, bet, win) => {
  demo().change({ is_super_dud_available: true });
  const games = [...world.sport.games].filter((game) => !game.isLive).slice(0, 3);
  for (const game of games) game.setPrices("P1XP2", 2, 3.4, 4);
  await place({ ...bet, Events: games.map((game) => pick(game)), IsSuperDud: true });
  const placed = () => [...demo().bets.values()][0];
  expect(placed()).toMatchObject({ outcome: -5, possible_win: win });
  world.advance(5000);
  expect(placed()).toMatchObject({ outcome: 0, possible_win: win });
});

test("the bookmaker takes the maximum that he tells, and no more", async () => {
  // With the usual 250.5 the balance would cap the answer. 5000 covers both bets, so only the
  // stake limit can refuse the second.
  demo().change({ balance: 5000 });
  const { id: event_id } = live.market("P1XP2").events[0]!;
  const { data } = await client.request("get_max_dud", { type: 1, events: [{ event_id }] });
  expect(data).toEqual({ details: { amount: 1000 } });
  const answers = [1000, 1001].map((Amount) => place({ Amount, Events: [pick(live)] }));
  world.advance(3000);
  expect(await Promise.all(answers)).toEqual(["OK", "ClientDudStakeLimitError"]);
});
