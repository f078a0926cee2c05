/*
 * Drives the identity check controller against a fake backend, player and set of checks, on a
 * clock that the tests move by hand. A test typically asks for a check, answers the numbered token
 * request and ends the check through the fake. It then compares the requests sent, the tokens that
 * checks began with and the alerts on screen.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { FakeBackend } from "~tests/FakeBackend";
import { FakeIdentityChecks } from "~tests/FakeIdentityChecks";
import { FakePlayer } from "~tests/FakePlayer";
import { takeErrors } from "~tests/reportedErrors";
import { IdentitySdkController } from "./IdentitySdkController";

let backend: FakeBackend;
let player: FakePlayer;
let checks: FakeIdentityChecks;
let identity: IdentitySdkController;

/**
 * With 0 ms, only promises and timers already due get their turn, so the 30-second token wait
 * doesn't advance.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
const titles = () => alertQueue.alerts.map(({ title }) => title);
const names = () => backend.takeSent().map(({ rid }) => rid);

/**
 * `count` has to match the controller's own counter, which starts again at 1 with each new
 * controller.
 */
async function giveToken(count: number, AccessToken = `token-${count}`) {
  backend.answer(`GET_SUM_SUB_ACCESS_TOKEN_${count}`, { details: { AccessToken } });
  await pass();
}

beforeEach(() => {
  backend = new FakeBackend();
  player = new FakePlayer();
  checks = new FakeIdentityChecks();
  identity = new IdentitySdkController(backend, player, checks.open);
  identity.start();
});

afterEach(async () => {
  identity.dispose();
  await pass(5000);
});

test("two pages share one check, and the next one reuses its token", async () => {
  identity.ensureAccessTokenOrAlert();
  identity.ensureAccessTokenOrAlert();
  await pass();
  await giveToken(1);
  expect(names()).toEqual(["GET_SUM_SUB_ACCESS_TOKEN_1"]);
  expect(checks.begun.map(({ token }) => token)).toEqual(["token-1"]);
  checks.end("Pending");
  await pass();
  expect(identity.status).toBe("Pending");

  identity.ensureAccessTokenOrAlert();
  await pass();
  expect(names()).toEqual([]);
  expect(checks.begun).toHaveLength(2);
  checks.end("Approved");
  await pass();
  // `force` skips the stored token: "token-1" is still there, yet a second request goes out.
  identity.accessToken(true);
  await pass();
  expect(names()).toEqual(["GET_SUM_SUB_ACCESS_TOKEN_2"]);
  expect(titles()).toEqual([]);
});

// The last column counts reported errors. A failed check or missing token throws
// `IdentitySdkFailure`, which only causes an alert; a crash is a different error and is reported
// too.
test.each([
  ["no answer", () => pass(30_000), 0],
  ["a refusal", async () => backend.refuse("GET_SUM_SUB_ACCESS_TOKEN_1"), 0],
  ["an empty token", () => giveToken(1, ""), 0],
  ["a check that fails", () => giveToken(1).then(() => checks.end("Failed", false)), 0],
  ["a check that can't begin", () => giveToken(1).then(() => checks.crash()), 1],
])("the player is told of %s", async (_what, goWrong, errors) => {
  identity.ensureAccessTokenOrAlert();
  await pass();
  await goWrong();
  await pass();
  expect(titles()).toEqual(["SUMSUB.ERROR.ALERT.TITLE"]);
  expect(takeErrors()).toHaveLength(errors);
});

test("a check stays open when the connection drops, and renews an expired token", async () => {
  identity.ensureAccessTokenOrAlert();
  await pass();
  backend.reconnect();
  await giveToken(1);
  expect(checks.isOpen).toBe(true);

  const renewed = checks.begun[0]!.renewToken();
  backend.reconnect();
  await pass();
  await giveToken(2);
  expect(await renewed).toBe("token-2");
  expect(checks.isOpen).toBe(true);
});

test("a check is the player's: the next one's waits until it has closed", async () => {
  identity.ensureAccessTokenOrAlert();
  await pass();
  await giveToken(1);
  const [{ renewToken, onStatus } = checks.begun[0]!] = checks.begun;
  player.forget();
  // The logout has raised the generation from 0 to 1, so callbacks kept from the first check no
  // longer change anything.
  onStatus("Approved");
  expect(identity.status).toBe("Initial");
  expect(await renewToken()).toBeUndefined();

  identity.ensureAccessTokenOrAlert();
  await pass();
  // This answer comes too early: the new run still waits for the old check to close and hasn't
  // sent request 2. The same answer counts after the 300 ms.
  await giveToken(2);
  expect(checks.begun).toHaveLength(1);
  await pass(300);
  await giveToken(2);
  expect(checks.begun.map(({ token }) => token)).toEqual(["token-1", "token-2"]);
  expect(checks.refused).toBe(0);
  expect(titles()).toEqual([]);
});

test("nothing opens over a locked app", async () => {
  identity.ensureAccessTokenOrAlert();
  await pass();
  // The lock arrives after the token was requested, so the run gets its token and then waits at
  // the gate.
  appGate.set("lock", true);
  await giveToken(1);
  expect(checks.isOpen).toBe(false);
  appGate.set("lock", false);
  await pass();
  expect(checks.isOpen).toBe(true);
});
