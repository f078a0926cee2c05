/*
 * Checks the commands for bonuses, free bets, codes and cashback as the player `demo-bonus`.
 * Orders are sent through a connected client, as the app would send them, while balances and the
 * states of bonuses are read directly from the world. A new world before each test keeps the
 * claims and payments of one test out of the next.
 */
import { beforeEach, expect, test } from "vitest";
import type { JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import { World } from "../World";

let world: World;
let client: ReturnType<typeof connectClient>;

beforeEach(async () => {
  world = new World();
  client = connectClient(world);
  await client.openSession();
  await client.request("login", { username: "demo-bonus", password: "demo" });
});

/**
 * A function, because `world` is assigned only in `beforeEach` and replaced for each test. A
 * player looked up once would belong to an old world.
 */
const player = () => world.players.get("demo-bonus")!;

/** Returns "OK", or the refusal's reason. */
async function order(command: string, params: JsonObject) {
  // Refusals carry an `ErrorId`; an answer without one counts as a success.
  const { ErrorId = "OK" } = (await client.request(command, params)).data as JsonObject;
  return ErrorId;
}

/** Returns the ids of the player's free bets, from both commands that list them. */
async function listFreeBets() {
  const { bonuses } = (await client.request("get_bonus_details", { free_bonuses: true }))
    .data as Record<string, JsonObject[]>;
  const { details } = (await client.request("get_freebets_for_betslip_v3", { Type: 1 }))
    .data as Record<string, JsonObject[]>;
  // The default makes a missing list read as an empty one.
  const idsOf = (list: readonly JsonObject[] = []) => list.map(({ id }) => id);
  return { list: idsOf(bonuses), betslip: idsOf(details) };
}

async function countHistory() {
  const { data } = await client.request("get_client_bonus_balance_history", { product: "Sport" });
  return (data as { readonly details: readonly JsonObject[] }).details.length;
}

test("a free bet is claimed, and bet with or sold: then it's gone everywhere", async () => {
  const before = await countHistory();
  const kind = { bonus_id: 71 };
  // The betslip offers fewer free bets than the full list: 504 is missing there until it is
  // claimed below, and 502 stays out even after that.
  expect(await listFreeBets()).toEqual({ list: [501, 504, 502, 503], betslip: [501, 503] });
  expect(await order("claim_bonus", { ...kind, client_bonus_id: 504 })).toBe("OK");
  expect(await order("claim_bonus", { ...kind, client_bonus_id: 504 })).toBe(
    "ClientHasAcceptedBonus",
  );
  // 504 appears between the other two, in the order of the full list, and not at the end.
  expect((await listFreeBets()).betslip).toEqual([501, 504, 503]);

  const game = world.sport.find(1, "coming");
  // Fixes the prices, so that the 2 sent with the bet agrees with the market whatever the world
  // has generated.
  game.setPrices("P1XP2", 2, 3.4, 4);
  const Events = [{ SelectionId: game.market("P1XP2").events[0]!.id, Coeficient: 2 }];
  const bet = { Type: 1, AcceptTypeId: 0, Amount: 20, Events, ClientBonusId: 504 };
  expect(await order("create_bets", { bets: [bet] })).toBe("OK");
  // The bet has used 504 up, so it can no longer be sold, whereas 501 still can.
  expect(await order("convert_free_dud_to_money", { client_bonus_id: 504 })).toBe("BonusNotFound");
  expect(await order("convert_free_dud_to_money", { client_bonus_id: 501 })).toBe("OK");
  expect(await listFreeBets()).toEqual({ list: [502, 503], betslip: [503] });
  expect(player().balanceOf()).toBe(104);
  // Three more entries, as many as the orders that succeeded: the claim, the bet and the sale. The
  // two refused orders don't add to the count.
  expect(await countHistory()).toBe(before + 3);
});

// Each row runs in its own world, so bonus 509 can be claimed in the first and is still unclaimed
// in the second, where only the `bonus_id` differs. The code "constructor" is a name that plain
// objects inherit, so a lookup that didn't check for own keys would find something under it.
test.each([
  ["OK", "claim_bonus", { client_bonus_id: 509 }],
  ["BonusNotFound", "claim_bonus", { client_bonus_id: 509, bonus_id: 1 }],
  ["3096", "claim_bonus", { client_bonus_id: 507 }],
  ["PartnerBonusNotInValidPeriod", "claim_bonus", { client_bonus_id: 508 }],
  ["OK", "cancel_bonus", { client_bonus_id: 505 }],
  ["InvalidBonusState", "cancel_bonus", { client_bonus_id: 501 }],
  ["OK", "apply_promo_codes", { code: "DERBY10" }],
  ["PromoCodeAlreadyApplied", "apply_promo_codes", { code: "SUMMER" }],
  ["InvalidPromoCode", "apply_promo_codes", { code: "constructor" }],
  ["1171", "apply_scratch_card", { scratch_card_number: "4417209356" }],
])("%s: the answer to %s with %j", async (reason, command, params) => {
  expect(await order(command, params)).toBe(reason);
});

test("a bonus that waits for a deposit is played after it, and stakes count", async () => {
  const { bonuses } = player();
  const [played, waiting] = [bonuses.find(505)!, bonuses.find(506)!];
  expect([bonuses.stateOf(waiting), bonuses.wageredOf(played)]).toEqual([
    "waiting for a deposit",
    250,
  ]);
  // The deposit makes the waiting bonus active. The 20 then booked for a game raises what was
  // wagered with the other bonus from 250 to 270.
  player().book(50, "deposit 1");
  player().book(-20, "game 1012");
  expect([bonuses.stateOf(waiting), bonuses.wageredOf(played)]).toEqual(["active", 270]);
});

test("cashback arrives once", async () => {
  const params = { bonus_definition_id: 61 };
  const { data } = await client.request("calculate_cash_back_cash_out", params);
  expect(data).toEqual({ details: { Amount: 25 } });
  expect(await order("process_cash_back_cash_out", params)).toBe("OK");
  expect(await order("process_cash_back_cash_out", params)).toBe("InvalidBonusState");
  // The player starts with 100, so 125 means that the cashback of 25 was paid once: neither the
  // calculation nor the refused second order added to it.
  expect(player().balanceOf()).toBe(125);
});
