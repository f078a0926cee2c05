/*
 * Tests the wallet commands from outside, through a client connected to a fresh world. Each test
 * logs in, as a new player or as "demo-history", sends commands and compares the replies with what
 * was booked. The tests also reach into the world itself, to book movements or read bets that the
 * client didn't cause.
 */
import { beforeEach, expect, test } from "vitest";
import type { JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import { World } from "../World";

const always = { from_date: 0, to_date: Number.MAX_SAFE_INTEGER };

let world: World;
let client: ReturnType<typeof connectClient>;

/**
 * Expects code 0 of every reply. The command's name is part of the comparison, so that a failure
 * shows which request went wrong.
 */
async function request(command: string, params: JsonObject = {}) {
  const { code, data } = await client.request(command, params);
  expect([command, code]).toEqual([command, 0]);
  return data as JsonObject;
}

// A new world for each test keeps players and bookings apart, and the fixed start makes its clock
// independent of the day of the run. The session must be open before the first request.
beforeEach(async () => {
  world = new World({ startsAt: Date.UTC(2026, 2, 14, 18) });
  client = connectClient(world);
  await client.openSession();
});

async function join() {
  const user_info = { username: "ida", password: "Password1", email: "ida@example.com" };
  await request("register_user", { user_info });
  await request("login", { username: "ida", password: "Password1" });
  return world.players.get("ida")!;
}

test("a newcomer finds a welcome, and nothing of others", async () => {
  await join();
  const told = [
    await request("get_payment_wallets"),
    await request("balance_history_v2", { where: always }),
    await request("dud_history", { where: always }),
    await request("get_recent_played_casino_games", { category_id: 0 }),
  ].map(({ details }) => details);
  expect(told).toEqual([[], [], { bets: [] }, { game_ids: [] }]);
  expect(await request("get_withdrawals")).toMatchObject({ withdrawal_requests: { request: [] } });
  const { details } = await request("user_messages");
  expect(details).toMatchObject({ messages: [{ subject: "Welcome to Rivolo" }] });
});

test("what was paid in can leave once it was played with, and the card that paid is known", async () => {
  const player = await join();
  const payer = { keep: true };
  const { action } = await request("deposit_v2", { service: 47, amount: 50, payer });
  // Plays the part of the payment page: takes the path from the URL that the deposit returned and
  // calls its "pay" route without a web server.
  world.routes.answer({ method: "GET", url: `${new URL(String(action)).pathname}/pay`, host: "" });
  const readLimits = async () => {
    const { details } = await request("get_client_withdrawable_balance", { product: "Sport" });
    const { Limit, UnplayedAmount } = details as JsonObject;
    return [Limit, UnplayedAmount];
  };
  // The 50 paid in haven't been played with, so nothing can leave yet.
  expect(await readLimits()).toEqual([0, 50]);
  player.book(-20, "bet 1");
  player.book(-5, "game 401003 spin 1");
  player.book(30, "win of bet 1");
  // The bets of 20 and 5 leave 25 of the 50 unplayed. The balance is 50 - 20 - 5 + 30 = 55, and 55
  // - 25 gives the limit of 30.
  expect(await readLimits()).toEqual([30, 25]);
  player.book(-40, "bet 2");
  // 65 has been played by now, more than was paid in. The unplayed amount stops at 0 rather than
  // going negative, and the whole balance of 15 can leave.
  expect(await readLimits()).toEqual([15, 0]);
  const { details: wallets } = await request("get_payment_wallets");
  expect(wallets).toMatchObject([{ PaymentSystemId: 91 }]);
});

test("the balance of demo-history tells of its bets, and adds up", async () => {
  await request("login", { username: "demo-history", password: "demo" });
  const { details: lines } = await request("balance_history_v2", { where: always });
  const book = lines as (JsonObject & { Amount: number; Balance: number })[];
  const bets = [...world.players.get("demo-history")!.bets.values()];
  const sumOf = (name: string) =>
    book.reduce((sum, line) => sum + (line.DocumentTypeName === name ? line.Amount : 0), 0);
  const sum = (field: string, outcomes: readonly number[]) =>
    bets.reduce(
      (total, bet) => total + (outcomes.includes(Number(bet.outcome)) ? Number(bet[field]) : 0),
      0,
    );
  // Stakes are booked as negative amounts, hence the minus sign. Sums of decimals carry rounding
  // errors, so two digits have to do.
  expect(sumOf("Bet placed")).toBeCloseTo(-sum("amount", [0, 1, 2, 3, 5]), 2);
  expect(sumOf("Win")).toBeCloseTo(sum("payout", [2, 3]), 2);
  expect(sumOf("Cash-out")).toBeCloseTo(sum("payout", [5]), 2);

  expect(book[0]?.Balance).toBe(800);
  // Lines run from the newest to the oldest. Balance minus Amount is the balance before a line and
  // must equal the next line's Balance: after -20 with a balance of 80, the next line must say
  // 100. The oldest line has no successor and is compared with itself.
  const gaps = book.filter(
    ({ Amount, Balance }, index) =>
      Balance < 0 ||
      Math.abs(Balance - Amount - (book[index + 1]?.Balance ?? Balance - Amount)) > 0.001,
  );
  expect(gaps).toEqual([]);
  const built = bets.filter(({ is_dud_builder }) => is_dud_builder);
  // Collects the distinct games of each bet. The expectation below demands exactly one, so a bet
  // without events would fail too.
  const games = built.map(
    ({ events }) => new Set((events as JsonObject[]).map(({ game_id }) => game_id)),
  );
  expect(games.filter(({ size }) => size !== 1)).toEqual([]);
});
