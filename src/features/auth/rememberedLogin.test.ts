/*
 * Follows a login that the phone remembers through restoring, refusal, lost connections and the
 * arrival of somebody else. Before each test the phone gets player 7 with a token, a name and a
 * password, but the session waits for `start`. The backend does nothing by itself: a test answers,
 * refuses or fails a request by its `rid`, and can look at the session in between. Results are
 * read from the session, from the app gate and from what is left in the phone's stores.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BackendResource } from "@/core/backend/BackendResource";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { startRegistration } from "@/core/links/nationalEid";
import { appGate } from "@/core/navigation/appGate";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { BankRegistrationController } from "@/features/registration/web/BankRegistrationController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { ExternalAuthService } from "./eid/ExternalAuthService";
import { NationalEidService } from "./eid/NationalEidService";
import { SavedPasscode } from "./passcode/SavedPasscode";
import { UserSessionController } from "./UserSessionController";
import { WalletConnectController } from "./wallet_login/WalletConnectController";

let backend: FakeBackend;
let phone: FakePhone;
let session: UserSessionController;
let passcode: SavedPasscode;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
/**
 * Taking the requests also removes them, so each call tells what was sent since the last; some
 * tests call it just for that.
 */
const sent = () => backend.takeSent().map(({ rid }) => rid);
/**
 * The names are also the keys in the keystore, so this object both fills the phone and serves as
 * the expected result.
 */
const saved = { username: "ann", password: "secret" };

/** A phone that remembers a player, at the start of the app. */
beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  phone.preferences.save("user_id", "7");
  for (const [key, secret] of Object.entries({ user_token: "old", ...saved })) {
    phone.secrets.set(key, secret);
  }
  // Works on the same stores as the session, so it shows at once when the session deletes the
  // passcode.
  passcode = new SavedPasscode(phone.secureStore, phone.preferences);
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
});

afterEach(() => session.dispose());

/**
 * Afterwards the stored login has been read, and `RESTORE_LOGIN` waits for the test's answer.
 */
async function start() {
  session.start();
  await pass(0);
}

test("a refusal leaves the login form filled in, unless a passcode kept others out until then", async () => {
  const forget = vi.fn();
  session.follow({ onLogout: forget });
  await start();
  backend.refuse("RESTORE_LOGIN");
  await pass(0);
  expect(forget).toHaveBeenCalledTimes(1);
  expect(await session.readStayLoggedInCredentials()).toEqual(saved);

  // From here on the same refusal has to clear the phone: token, name, password and passcode,
  // hence a size of 0.
  await passcode.save("1234", "7");
  backend.reconnect();
  await pass(0);
  backend.refuse("RESTORE_LOGIN");
  await pass(0);
  expect([phone.secrets.size, passcode.isSet, session.playerId]).toEqual([0, false, ""]);
});

test("a guest loses nothing when a reconnect gets their former login refused again", async () => {
  await start();
  backend.refuse("RESTORE_LOGIN", "3109");
  await pass(0);
  // Drops what the first refusal may have shown, so that the check at the end covers the second
  // alone.
  alertQueue.reset();
  const forget = vi.fn();
  session.follow({ onLogout: forget });
  backend.reconnect();
  await pass(0);
  // The former login is being tried again, but until it succeeds the guest mustn't be taken for
  // its player.
  expect(session.playerId).toBe("");
  backend.refuse("RESTORE_LOGIN", "3109");
  await pass(0);
  expect([forget.mock.calls.length, alertQueue.alerts, session.isLoading]).toEqual([0, [], false]);
});

test("in a late session, the login is restored before pages request the player's data", async () => {
  await start();
  backend.fail("RESTORE_LOGIN");
  // Created after the session, and asked while the login is lost. On reconnect its request must
  // still come second, or the backend would get it from nobody.
  const answer = new BackendResource(backend, { command: "get_bets", rid: "BETS" }, () => 0, 0);
  answer.load();
  sent();
  backend.reconnect();
  expect(sent()).toEqual(["RESTORE_LOGIN", "BETS"]);
  answer.dispose();
});

test.each<[what: string, config: JsonObject, commands: string[]]>([
  ["token", {}, ["RESTORE_LOGIN"]],
  ["saved password", { login: { auto_login: { enabled: true } } }, ["LOGIN_AFTER_RESTORE"]],
])("that the backend can't judge the %s now is no refusal", async (_, config, commands) => {
  setSiteConfigJson(config);
  // With a passcode, a real refusal would clear the phone, so a mistaken one can't go unnoticed
  // here.
  await passcode.save("1234", "7");
  await start();
  const [command = ""] = commands;
  // The saved password is tried once the token has been refused, so that case needs this step
  // first, and again in each round.
  if (command !== "RESTORE_LOGIN") backend.refuse("RESTORE_LOGIN");
  await pass(0);
  for (const code of ["3", "23", "99", "not sent"]) {
    if (code === "not sent") backend.fail(command);
    else backend.refuse(command, code);
    expect([session.playerId, passcode.isOf("7"), session.isLoading]).toEqual(["7", true, false]);
    backend.takeSent();
    // After 10 seconds the session tries again by itself, and starts with the token even if it was
    // the password that couldn't be judged.
    await pass(10_000);
    expect(sent()).toEqual(["RESTORE_LOGIN"]);
    if (command !== "RESTORE_LOGIN") backend.refuse("RESTORE_LOGIN");
    await pass(0);
  }
  // Token, name, password and passcode: after four rounds without a decision, all four are still
  // there.
  expect(phone.secrets.size).toBe(4);
});

test.each<[when: string, prepare: () => unknown]>([
  ["while the login is being restored", () => backend.takeSent()],
  [
    "while the phone keeps a passcode, were it of a former installation",
    () => {
      backend.refuse("RESTORE_LOGIN");
      // The preferences have no account for it, so `isSet` is false and only `isInKeystore`
      // notices it. Its content doesn't matter, just that there is one.
      phone.secrets.set("PASS_CODE", "salt.hash");
    },
  ],
  [
    "when only the keystore remembers a player",
    () => {
      backend.refuse("RESTORE_LOGIN");
      phone.preferences.remove("user_id");
    },
  ],
])("nothing is filled in %s", async (_, prepare) => {
  await start();
  prepare();
  await pass(0);
  expect(await session.readStayLoggedInCredentials()).toBeUndefined();
});

test("the saved password keeps the player remembered, where that has to be asked for, too", async () => {
  setSiteConfigJson({ login: { auto_login: { enabled: true }, remember_me: { enabled: false } } });
  await start();
  backend.refuse("RESTORE_LOGIN");
  await pass(0);
  backend.answer("LOGIN_AFTER_RESTORE", { auth_token: "new", user_id: 7 });
  await pass(0);
  // Preferences are stored as JSON, hence the inner quotes: the backend's number 7 has been saved
  // as text.
  expect([phone.secrets.get("user_token"), phone.stored.get("user_id")]).toEqual(["new", '"7"']);
});

test("nobody waits longer than 15 seconds for a login that may come back, and it still can", async () => {
  await start();
  expect([session.isPlayerExpected, session.isLoading]).toEqual([true, true]);
  await pass(15_000);
  // A function, since the three values are read again after the failure and the next try, which
  // mustn't make anybody wait anew.
  const waits = () => [session.isPlayerExpected, session.isLoading, appGate.has("login")];
  expect(waits()).toEqual([false, false, false]);
  backend.fail("RESTORE_LOGIN");
  await pass(10_000);
  expect(waits()).toEqual([false, false, false]);
  backend.answer("RESTORE_LOGIN", { auth_token: "new", user_id: 7 });
  expect([session.isLoggedIn, appGate.has("login")]).toEqual([true, false]);
});

test("what leads to a page waits until the remembered login is restored or refused", async () => {
  // Takes away the other reason to keep the gate closed, so that `isOpen` depends on the login
  // alone.
  appGate.set("start", false);
  await start();
  expect(appGate.isOpen).toBe(false);
  backend.fail("RESTORE_LOGIN");
  // A lost request ends the loading but not the wait: the gate stays closed, because the next try
  // may still bring the player back.
  expect([session.isLoading, appGate.isOpen]).toEqual([false, false]);
  await pass(10_000);
  backend.refuse("RESTORE_LOGIN");
  await pass(0);
  expect(appGate.isOpen).toBe(true);
});

test.each<[outcome: string, end: () => void]>([
  ["refused", () => backend.refuse("LOGIN")],
  ["lost", () => backend.reconnect()],
])(
  "a login that somebody else tries, and that is %s, isn't saved with the one that comes back",
  async (_, end) => {
    await start();
    session.loginWithCredentials("ben", "other", { loginType: 1 });
    end();
    backend.reconnect();
    await pass(0);
    // The answer has no token, so the old one stays. If the session still held Ben's name and
    // password, they would be saved now along with it.
    backend.answer("RESTORE_LOGIN", { user_id: 7 });
    await pass(0);
    expect(session.isLoggedIn).toBe(true);
    expect(Object.fromEntries(phone.secrets)).toEqual({ user_token: "old", ...saved });
  },
);

/**
 * Never settles, so the wallet login stays open for the whole test.
 */
const neverPairs = () => new Promise<never>(() => undefined);

// `open` returns what the test has to dispose of, if anything. `isAway` tells whether the person
// has left the app, which decides if the next start may restore the login.
test.each<[what: string, open: () => ChangeNotifier | undefined, isAway: boolean]>([
  ["fills in a form", () => void session.expectNewcomer(), false],
  [
    "connects a crypto wallet",
    () => {
      const wallet = new WalletConnectController(backend, session, neverPairs);
      wallet.connect();
      return wallet;
    },
    false,
  ],
  [
    "is at the bank",
    () => void new BankRegistrationController(phone.preferences, session).begin(),
    true,
  ],
  [
    "registers at the national eID",
    () => {
      // Reports success without opening anything.
      const externalAuth = Object.assign(new ExternalAuthService(), { start: () => true });
      const eid = new NationalEidService(externalAuth, session, phone.preferences);
      eid.start();
      startRegistration();
      return eid;
    },
    true,
  ],
  [
    "logs in at the national eID",
    () => {
      // This case needs a session that knows the external login, so it replaces the one from
      // `beforeEach`. The old one is disposed of first, or both would react to the same backend.
      session.dispose();
      const externalAuth = Object.assign(new ExternalAuthService(), { start: () => true });
      const { preferences, secureStore } = phone;
      session = new UserSessionController(
        backend,
        preferences,
        secureStore,
        () => {},
        externalAuth,
      );
      session.start();
      session.loginWithCredentials("ben", "secret");
      return undefined;
    },
    true,
  ],
])("the remembered player doesn't come back while somebody else %s", async (_, open, isAway) => {
  appGate.set("start", false);
  await start();
  const way = open();
  // A link that has waited for the remembered player's login opens now, not once somebody is logged in.
  expect(appGate.isOpen).toBe(true);
  // Player 7 must stay out in both ways: through the late answer to the first request, and through
  // a new try after the reconnect or the 10 seconds.
  backend.answer("RESTORE_LOGIN", { user_id: 7 });
  backend.reconnect();
  await pass(10_000);
  backend.answer("RESTORE_LOGIN", { user_id: 7 });
  expect([session.isLoggedIn, appGate.isOpen]).toEqual([false, true]);
  way?.dispose();

  // The next start may restore the remembered player's login, unless the other person has left the app
  // to identify themselves, and may still return.
  const startAnew = async () => {
    // Requests of the former session are thrown away, so the result lists those of the new start.
    session.dispose();
    backend.takeSent();
    session = new UserSessionController(backend, phone.preferences, phone.secureStore);
    await start();
    return sent();
  };
  expect(await startAnew()).toEqual(isAway ? [] : ["RESTORE_LOGIN"]);
  // A completed login ends the other person's absence: the next start restores again, whatever
  // `isAway` was.
  session.loginWithToken({ userId: "8", authToken: "new" });
  backend.answer("RESTORE_LOGIN", { user_id: 8 });
  expect(await startAnew()).toEqual(["RESTORE_LOGIN"]);
});

test("who comes in without a password doesn't keep that of the player before", async () => {
  await start();
  backend.refuse("RESTORE_LOGIN");
  session.setRememberMe(true);
  session.loginWithToken({ userId: "8", authToken: "wallet" });
  backend.answer("RESTORE_LOGIN", { user_id: 8 });
  await pass(0);
  // The whole keystore is compared, so neither Ann's name nor her password may be left beside the
  // new token.
  expect([...phone.secrets]).toEqual([["user_token", "wallet"]]);
});
