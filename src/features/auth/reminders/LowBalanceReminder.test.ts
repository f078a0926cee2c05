/*
 * Runs the reminder against fakes and counts in `timesAsked` how often it asks for a deposit.
 * `logIn` plays one login from the server's answer to the loaded profile, then lets a second pass
 * so that a waiting question can appear. Tests set `isNever` beforehand to choose what the player
 * answers.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { appGate } from "@/core/navigation/appGate";
import { navigator } from "@/core/navigation/openPage";
import { openWebPages } from "@/core/platform/openWebPages";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { watchPages } from "~tests/watchPages";
import { LowBalanceReminder } from "./LowBalanceReminder";

const backend = new FakeBackend();
let player: FakePlayer;
let reminder: LowBalanceReminder;
let timesAsked: number;
let isNever: boolean;

beforeEach(() => {
  setSiteConfigJson({ features: { low_balance: { enabled: true, minimum_balance: 10 } } });
  vi.spyOn(appGate, "isOpen", "get").mockReturnValue(true);
  player = new FakePlayer();
  timesAsked = 0;
  isNever = false;
  const ask = async () => {
    timesAsked += 1;
    return isNever;
  };
  reminder = new LowBalanceReminder(backend, player, new FakePhone().preferences, ask);
  reminder.start();
});

afterEach(() => {
  reminder.dispose();
  vi.restoreAllMocks();
});

/** Returns how many times the question was shown so far. */
async function logIn(id: string, balance: number, rid = "LOGIN") {
  setCurrentUserId(id);
  // The answer has to come before the profile. It arms the reminder, and a profile that arrives
  // while it is unarmed is skipped.
  backend.answer(rid);
  player.load({ id, balance });
  await vi.advanceTimersByTimeAsync(1000);
  return timesAsked;
}

test("players without money are asked once after each login of their own", async () => {
  expect(await logIn("1", 4, "RESTORE_LOGIN")).toBe(0);
  // Exactly 10 still counts as low, because the reminder compares with "greater than".
  expect(await logIn("1", 10)).toBe(1);
  // Reloading the profile doesn't count as a login.
  expect(await logIn("1", 4, "GETUSERINFO")).toBe(1);
});

test("never again holds for that player, until there was money again", async () => {
  isNever = true;
  expect(await logIn("1", 4)).toBe(1);
  expect(await logIn("1", 4)).toBe(1);
  expect(await logIn("2", 4)).toBe(2);
  // 10.01 is above the minimum of 10, so nothing is asked, but the stored choice is set back to
  // false. The next low login then brings the third question.
  await logIn("1", 10.01);
  expect(await logIn("1", 4)).toBe(3);
});

test.each([
  [4, 1],
  [50, 0],
])("who leaves a game with %i is asked %i times, and not before", async (balance, times) => {
  watchPages();
  vi.spyOn(navigator, "getRootState").mockReturnValue({ routes: [{}, {}] } as never);
  const closeGame = openWebPages.add();
  // Both rows log in with 4, so a question is waiting while the game is open. Once it closes, the
  // balance is read again: 4 still asks, while 50 is above 10 and drops the question.
  expect(await logIn("1", 4)).toBe(0);
  player.change({ balance });
  closeGame();
  await vi.advanceTimersByTimeAsync(1000);
  expect(timesAsked).toBe(times);
});
