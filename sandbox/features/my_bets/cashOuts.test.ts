/*
 * Checks the cash-out commands and the automatic rules on a single of 10 at price 2. Each test
 * starts with that bet placed and one beat passed, so the offer is 10 × 2 × 0.95 / 2 = 9.5 and the
 * balance 240.5. Price changes then move the offer, and the tests compare answers, pushes and
 * balance.
 */
import { beforeEach, expect, test } from "vitest";
import type { JsonObject } from "../../../src/core/backend/protocol";
import { connectClient } from "../../connectClient";
import type { Game } from "../../sport/Game";
import { World } from "../../World";

let world: World;
let client: ReturnType<typeof connectClient>;
let game: Game;
let id: number;

const player = () => world.players.get("demo")!;
const bet = () => player().bets.get(id)!;

/** Sets the price of the home side, on which the player has bet 10 at 2.00. */
const setPrice = (price: number) => {
  game.setPrices("P1XP2", price, 3, 4);
  // Offers are recounted once a second, so one beat must pass before the new price shows.
  world.advance(1000);
};

/**
 * Gives the error id of a refusal, else the details, else "done" for answers without either.
 */
async function request(command: string, params: JsonObject = {}) {
  const { data } = await client.request(command, { dud_id: id, ...params });
  return (data as JsonObject).ErrorId ?? (data as JsonObject).details ?? "done";
}

beforeEach(async () => {
  world = new World({ startsAt: Date.UTC(2026, 2, 14, 18) });
  client = connectClient(world);
  await client.openSession();
  await client.request("login", { username: "demo", password: "demo" });
  await client.request("get", { source: "notifications", what: { user: [] }, subscribe: true });
  game = world.sport.find(1, "coming");
  game.setPrices("P1XP2", 2, 3, 4);
  const [event] = game.market("P1XP2").events;
  const order = { Type: 1, AcceptTypeId: 2, Amount: 10, Events: [{ SelectionId: event!.id }] };
  await client.request("create_bets", { bets: [order] });
  [id] = [...player().bets.keys()] as [number];
  world.advance(1000);
});

// At 1.5 the offer is 19 / 1.5 = 12.67. A closed market leaves no offer, which is pushed as null.
test("offers follow the price, and go while the market is closed", async () => {
  setPrice(1.5);
  game.suspend("P1XP2");
  world.advance(1000);
  await request("get_dud_auto_cashout");
  const offers = client.pushes.flatMap(({ data }) =>
    Object.values(data as JsonObject).map((news) => (news as JsonObject).cashout),
  );
  expect(offers).toEqual([
    { [id]: { amount: 9.5, is_custom_cashout_allowed: false } },
    { [id]: { amount: 12.67, is_custom_cashout_allowed: false } },
    { [id]: null },
  ]);
  expect(await request("cashout", { price: 12.67, mode: 2 })).toBe("CashOutNotAllowed");
});

test("once a bet is sold, the player's other phones hear that there is no offer any more", async () => {
  await request("cashout", { price: 9.5, mode: 0 });
  // Drops the earlier offers, so that only news from after the sale counts.
  client.pushes.length = 0;
  world.advance(1000);
  await request("get_dud_auto_cashout");
  const news = client.pushes.flatMap(({ data }) => Object.values(data as JsonObject));
  expect(news).toContainEqual({ cashout: { [id]: null } });
});

// The offer is 9.5. Mode 0 wants exactly that price, mode 1 refuses an offer below the given
// price, and mode 2 takes any, so the last row gets as far as the check of the part.
test.each<[what: string, sale: JsonObject, outcome: string]>([
  ["an offer that has changed", { price: 9, mode: 0 }, "AmountChanged"],
  ["one that has fallen", { price: 10, mode: 1 }, "AmountChanged"],
  ["too small a part", { price: 9.5, mode: 0, partial_price: 0.09 }, "MinCashoutAmount"],
  ["too large a part", { price: 10, mode: 2, partial_price: 9.6 }, "PartialCashOutAmountError"],
])("refuses %s", async (_what, sale, outcome) => {
  expect(await request("cashout", sale)).toBe(outcome);
  expect(player().balanceOf()).toBe(240.5);
});

// 3.8 is 40 % of 9.5, so 6 of the stake stays, with an offer of 12 × 0.95 / 2 = 5.7. Both sales
// bring 9.5 in all: 240.5 + 9.5 = 250.
test("a part is paid at once, and the rest of the stake goes on", async () => {
  expect(await request("cashout", { price: 9, mode: 1, partial_price: 3.8 })).toEqual({
    price: 3.8,
  });
  expect(bet()).toMatchObject({ outcome: 0, remaining_stake: 6, possible_win: 12, cash_out: 5.7 });
  expect(await request("cashout", { price: 5.7, mode: 0 })).toEqual({ price: 5.7 });
  const sold = { outcome: 5, payout: 5.7, remaining_stake: 0, cashouts_history: [{}, {}] };
  expect(bet()).toMatchObject(sold);
  expect(await request("cashout", { price: 5.7, mode: 0 })).toBe("DudStateError");
  expect(player().balanceOf()).toBe(250);
});

test("a rule within its bounds sells the bet by itself, once", async () => {
  const set = (min_amount: number, partial_amount?: number) =>
    request("set_dud_auto_cashout", { min_amount, partial_amount });
  expect([await set(9.5), await set(20), await set(12, 12.5), await set(12, 0)]).toEqual([
    "MinCashoutAmount",
    "PartialCashOutAmountError",
    "PartialCashOutAmountError",
    "MinCashoutAmount",
  ]);
  expect(await set(12, 6)).toBe("done");
  expect(await request("get_dud_auto_cashout")).toEqual({ MinAmount: 12, PartialAmount: 6 });
  // 19 / 1.6 is just under the minimum of 12, so nothing is sold yet. At 1.5 the offer is 12.67
  // and the part of 6 is paid; at 1.2 the rule is already gone.
  setPrice(1.6);
  expect(player().balanceOf()).toBe(240.5);
  setPrice(1.5);
  setPrice(1.2);
  expect(player().balanceOf()).toBe(246.5);
  expect(bet().auto_cash_out_amount).toBeUndefined();
  expect(await request("cancel_dud_auto_cashout")).toBe("DudStateError");
});
