/*
 * Tests limits, exclusions and session times from the client's side, with real commands against a
 * world of its own for each test. `logIn` supplies a connected client with shortcuts for requests.
 * Time passes only on the world's clock: `jump` moves the calendar by the sandbox's route, while
 * `world.advance` lets time run, which the test of session length relies on.
 */
import { expect, test } from "vitest";
import type { JsonObject } from "../../src/core/backend/protocol";
import { connectClient } from "../connectClient";
import { World } from "../World";

/**
 * The weekday matters for the schedule below, whose day 6 is this Saturday.
 */
const startsAt = Date.parse("2026-03-14T18:00:00Z"); // a Saturday

/**
 * Opens a session and logs in before it returns. `session` is the login's reply, kept so that a
 * test can try to restore that login later; a refused login doesn't throw but shows in its
 * `status`.
 */
async function logIn(world: World, username = "demo") {
  const client = connectClient(world);
  await client.openSession();
  const request = async (command: string, params: JsonObject = {}) =>
    (await client.request(command, params)).data as JsonObject;
  const login = (name = username) => request("login", { username: name, password: "demo" });
  const session = await login();
  const details = async (command: string, params: JsonObject = {}) =>
    (await request(command, params)).details as JsonObject;
  const exclude = (params: JsonObject) => request("set_client_self_exclusion", params);
  return { request, login, details, exclude, session };
}

/**
 * Takes { days } to move on from the present time, or { to } for a fixed moment.
 */
const jump = (world: World, to: object) =>
  world.routes.answer({
    method: "POST",
    url: "/sandbox/calendar",
    host: "",
    body: to as JsonObject,
  });

const limit = (amount: string) => ({
  type: "deposit",
  limits: [{ period_type: 2, period: 1, deposit_limit: amount }],
});

/**
 * The amount lies between the two limits of the test, so 50 refuses it and 100 lets it through.
 */
const pay = { amount: 60, service: 91, payer: {} };

test("a lower limit counts at once, a higher one after a day; deposits keep to it", async () => {
  const world = new World({ startsAt });
  const { request, details } = await logIn(world);
  const dailyLimit = async () => (await details("user_limits")).max_day_deposit;
  await request("set_user_limits", limit("50"));
  expect(await dailyLimit()).toBe(50);
  expect((await request("deposit_v2", pay)).ErrorId).toBe("MaxDailyDepositAmount");
  await request("set_user_limits", limit("100"));
  // The raised limit is accepted but still waits; the lower one applies until the day is over.
  expect(await dailyLimit()).toBe(50);
  jump(world, { days: 1 });
  expect(await dailyLimit()).toBe(100);
  expect((await request("deposit_v2", pay)).ErrorId).toBeUndefined();
});

// Half used means, for example, 25 left of 50 a day and 250 left of a balance of 500.
test("all of demo-limits' limits are half used", async () => {
  const world = new World({ startsAt });
  const { details } = await logIn(world, "demo-limits");
  expect(await details("user_limits")).toMatchObject({
    max_day_deposit: 50,
    max_remaining_daily_deposit: 25,
    max_remaining_weekly_deposit: 75,
    max_remaining_monthly_deposit: 200,
    max_remaining_monthly_net_deposit: 200,
  });
  expect(await details("get_client_sport_dud_limit")).toMatchObject({
    SportMaxRemainingDailyDud: 20,
    SportMaxRemainingMonthlyDud: 150,
  });
  expect(await details("get_sport_loss_limit")).toMatchObject({ RemainingWeeklyLoss: 50 });
  expect(await details("get_client_balance_limit")).toEqual({ Limit: 500, Remaining: 250 });
  expect(await details("get_remaining_session_duration")).toEqual({
    RemainingDailyDuration: 60,
    RemainingWeeklyDuration: 300,
    RemainingMonthlyDuration: 1200,
  });
});

// Each row has a name, the exclusion, a jump to a time when it still holds and a jump to one when
// it is over. Jumps in days add up: the break of 1440 minutes is tested after 0.99 and 1.01 days,
// the exclusion of 365 days after 364 and 366. The schedule's hours are those when players may
// come in: 21:59 is too early, and 01:59 on Sunday still belongs to Saturday's window. A closed
// account has no end, hence undefined.
test.each<[string, JsonObject, object, object | undefined]>([
  ["a break", { exc_type: 1, minutes: 1440 }, { days: 0.99 }, { days: 0.02 }],
  ["an exclusion", { exc_type: 2, minutes: 525_600 }, { days: 364 }, { days: 2 }],
  [
    "one with a code",
    { exc_type: 6, days: 7, confirmation_code: "123456" },
    { days: 6 },
    { days: 2 },
  ],
  ["a closed account", { exc_type: 5, reason_text: "Enough" }, { days: 40_000 }, undefined],
  [
    "a schedule",
    {
      exc_type: 8,
      password: "demo",
      schedules: [
        {
          schedule_type: 1,
          time_from: "22:00:00",
          time_to: "02:00:00",
          week_day_from: 6,
          week_day_to: 6,
        },
      ],
    },
    { to: "2026-03-14T21:59:00Z" },
    { to: "2026-03-15T01:59:00Z" },
  ],
])(
  "%s ends the login, and lets nobody in before its time",
  async (_name, params, during, after) => {
    const world = new World({ startsAt });
    const { request, exclude, login, session } = await logIn(world);
    const restore = () => request("restore_login", session);
    expect(await exclude(params)).toEqual({ details: {} });
    // The running connection has lost its login, too, not just later ones.
    expect((await request("create_bets", { bets: [] })).status).toBe(1002);
    jump(world, during);
    // Neither the password nor the session from before the exclusion gets the player back in.
    expect([(await login()).status, (await restore()).status]).toEqual([2008, 2008]);
    // The exclusion belongs to the player, so logging in by e-mail address doesn't avoid it.
    expect((await login("demo@example.com")).status).toBe(2008);
    if (!after) return;
    jump(world, after);
    expect((await login()).status).toBeUndefined();
  },
);

test("who blocks betting stays logged in; a wrong password blocks nothing, a day off needs none", async () => {
  const world = new World({ startsAt });
  world.settings.partner.change({ require_password_for_self_exclusion: true });
  const { request, exclude, details } = await logIn(world);
  const bet = async () => (await request("create_bets", { bets: [{ Amount: 1 }] })).ErrorId;
  // The same type as "one with a code" above, but given in minutes and without a code, and here it
  // stops bets while the login lasts.
  const block = { exc_type: 6, minutes: 120 };
  expect((await exclude({ ...block, password: "wrong" })).status).toBe(1002);
  // Only rules out this one error, as so bare a bet may be refused for other reasons.
  expect(await bet()).not.toBe("ClientRestrictedForActionDud");
  await exclude({ ...block, password: "demo" });
  expect(await bet()).toBe("ClientRestrictedForActionDud");
  // An answer with details shows that the player is still logged in.
  expect(await details("user_limits")).toEqual({});
  // Sends no password although the setting requires one, and still succeeds.
  expect(await exclude({ exc_type: 1, days: 1, reason: "11" })).toEqual({ details: {} });
});

test("who has played for as long as they wanted to is logged out", async () => {
  const world = new World({ startsAt });
  const { request } = await logIn(world);
  await request("set_session_duration_limit", { daily_duration: 60, weekly_duration: 0 });
  // One minute short of the daily 60, the session still answers; the next minute reaches the
  // limit. The weekly duration of 0 doesn't end it earlier.
  world.advance(59 * 60_000);
  expect((await request("user_limits")).status).toBeUndefined();
  world.advance(60_000);
  expect(world.connections.size).toBe(0);
  const { session } = await logIn(world);
  // The day's time is used up, so a new connection can't log in either.
  expect(session.status).toBe(3109);
});
