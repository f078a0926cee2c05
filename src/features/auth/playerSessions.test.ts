/*
 * Runs the real socket and session controller against a simulated backend in the same process,
 * with time moved by hand through `pass`. A test logs in, adds faults such as breaks, delays or
 * refusals to the world, lets time go by and compares what `look` returns with `demo` or `nobody`.
 * The world and the phone are new for each test, but outlive `restartApp`, so what a restart
 * brings back comes from them. A fault has to be added before the message that it should hit.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { parseSiteConfig, setSiteConfig } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import { isAccountKnown } from "@/core/session/isAccountKnown";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { connectClient } from "../../../sandbox/connectClient";
import { World } from "../../../sandbox/World";
import { clearSessionValues } from "./sessionValues";
import { UserSessionController } from "./UserSessionController";

// The app and the whole backend in one process: what happens to a player when the connection drops at
// the worst moment.

let world: World;
let phone: FakePhone;
let socket: CorvexSocket;
let session: UserSessionController;
/**
 * Grows with each `look` and isn't reset between tests, so a balance from an earlier push can't
 * pass for a new one.
 */
let money = 0;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const breakConnection = () => world.faults.add({ kind: "break" });
const alerts = () => alertQueue.alerts.map(({ title }) => title);

/** Which player the app takes as logged in, and whether pushes with their balance still arrive. */
async function look() {
  money += 1;
  // The new balance goes to whoever the backend has on its connections. If the app's own
  // connection has lost its login there, the app's balance stays behind and the last value of
  // `look` is false.
  for (const { player } of world.connections) {
    player?.store.change(player.profile, { balance: money });
  }
  world.push();
  await pass(10);
  const { personal, balance } = session.profile;
  return [currentUserId(), personal.username, balance.balance.eq(money)];
}

/**
 * These are the results of `look` for a player who is logged in on both sides, and for nobody:
 * account, name, and whether the pushed balance arrived.
 */
const demo = ["1001", "demo", true];
const nobody = ["", "", false];

/**
 * Builds a new socket and session over the same `phone` and `world`. The socket connects first,
 * and the session gets its reset as a callback.
 */
async function startApp() {
  socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await pass(10);
  const reset = () => socket.resetSession();
  session = new UserSessionController(socket, phone.preferences, phone.secureStore, reset);
  session.start();
  await pass(10);
}

/**
 * The account and currency are read through global functions, not from the session, so they're
 * cleared separately. Otherwise the next start would begin with the values of the last.
 */
function closeApp() {
  session.dispose();
  socket.dispose();
  clearSessionValues();
}

async function restartApp() {
  closeApp();
  await startApp();
}

/**
 * Ends with a check of its own, so a test that fails later did begin with a complete login.
 */
async function logIn(rememberMe = true) {
  session.setRememberMe(rememberMe);
  session.loginWithCredentials("demo", "demo");
  await pass(20);
  expect(await look()).toEqual(demo);
}

async function logInElsewhere() {
  const client = connectClient(world);
  // Awaited only after `pass`, since the clock stands still until a test moves it.
  const asked = client
    .openSession()
    .then(() => client.request("login", { username: "demo", password: "demo" }));
  await pass(10);
  await asked;
  client.connection.close();
}

beforeEach(async () => {
  setSiteConfig(parseSiteConfig({ partner: { id: 4 } }));
  world = new World();
  phone = new FakePhone();
  await startApp();
});

afterEach(() => {
  closeApp();
  // Runs the timers that are still waiting, but not those that they start in turn, so a repeating
  // timer can't keep this going forever.
  vi.runOnlyPendingTimers();
});

test.each([
  { rememberMe: true, after: demo },
  { rememberMe: false, after: nobody },
])(
  "a login survives every reconnect, and a restart if the player is remembered: $rememberMe",
  async ({ rememberMe, after }) => {
    await logIn(rememberMe);
    // Three breaks in a row show that a restored login can itself be restored. The 3100 ms leave
    // time for the reconnect and the restoring.
    for (let breaks = 0; breaks < 3; breaks += 1) {
      breakConnection();
      await pass(3100);
      expect(await look()).toEqual(demo);
    }
    await restartApp();
    expect(await look()).toEqual(after);
    expect(alerts()).toEqual([]);
  },
);

test.each(["before", "after"])(
  "who logs out right %s the connection drops stays logged out",
  async (when) => {
    await logIn();
    if (when === "after") breakConnection();
    session.logout();
    if (when === "before") breakConnection();
    await pass(3100);
    expect([await look(), session.isLoading]).toEqual([nobody, false]);
    // The restart shows that the logout has also reached what the phone stores, not just the
    // running session.
    await restartApp();
    expect([await look(), alerts()]).toEqual([nobody, []]);
  },
);

test.each(["at once", "after a break", "while the login is restored"])(
  "who logs in elsewhere is told so here, %s",
  async (when) => {
    await logIn();
    if (when !== "at once") breakConnection();
    if (when === "while the login is restored") {
      // Holds the answer to the restoring back for 200 ms, so that the login elsewhere, about 10
      // ms long, falls in between.
      world.faults.add({ command: "restore_login", kind: "delay", way: "out", ms: 200, frames: 1 });
      await pass(3100);
    }
    await logInElsewhere();
    await pass(31_000);
    // The list must have exactly one title: the player is told, and isn't told again during the 31
    // seconds.
    expect([await look(), alerts()]).toEqual([nobody, ["ALERT_AUTO_LOGOUT.TITLE"]]);
  },
);

test("pushes still arrive after the app has checked the login", async () => {
  session.loginWithCredentials("demo", "demo");
  await pass(0);
  // No time has passed since the login was sent, so the check overlaps with it instead of
  // following it.
  session.checkLogin();
  await pass(20);
  expect(await look()).toEqual(demo);
});

test("listeners are called for each player who comes or goes, after all other state has changed", async () => {
  const heard: string[] = [];
  // Hides the outer `look`. It reads the global values at the moment a listener is called, which
  // is how the expected texts prove that these had changed before.
  const look = () => `as ${currentUserId()} in ${currentCurrency()}`;
  const follow = () =>
    session.follow({
      onProfile: ({ personal }) => heard.push(`load ${personal.username} ${look()}`),
      onLogout: () => heard.push(`forget ${look()}`),
    });
  const hear = async (ms = 20) => {
    await pass(ms);
    // Empties the list, so each expectation covers just what was heard since the one before.
    return heard.splice(0);
  };
  const logInAs = (username: string) => session.loginWithCredentials(username, "demo");
  const dispose = follow();

  logInAs("demo-dollar");
  expect(await hear()).toEqual(["load demo-dollar as 1002 in USD"]);
  breakConnection();
  expect(await hear(3100)).toEqual(["load demo-dollar as 1002 in USD"]);
  // Follows and stops at once. That a load is heard nevertheless shows that a new listener is told
  // of the present player during the call.
  follow()();
  expect(await hear()).toEqual(["load demo-dollar as 1002 in USD"]);

  // Another player logs in without a logout, and with a second factor.
  logInAs("demo-factor");
  // Until the second factor is accepted, the former player's listeners hear neither a logout nor a
  // new profile.
  expect(await hear()).toEqual([]);
  const code = { code: "123456" };
  socket.request({ command: "apply_two_factor_authentication_code", params: code }, () =>
    session.completeLogin(),
  );
  // The account is already 1004 when the former player is forgotten, so a listener can't learn
  // from `currentUserId` whose data to drop. The pattern leaves the currency at that moment open.
  expect(await hear()).toEqual([
    expect.stringMatching(/^forget as 1004/),
    "load demo-factor as 1004 in EUR",
  ]);

  // An answer in flight at the logout must not log the player in again.
  world.faults.add({ command: "get", kind: "delay", way: "out", ms: 100 });
  session.reloadUserInfo();
  session.logout();
  // The 1000 ms include the answer held back for 100 ms, which must add no load. The account is
  // empty by now, while the currency stays EUR.
  expect(await hear(1000)).toEqual(["forget as  in EUR"]);
  dispose();
  logInAs("demo");
  expect(await hear()).toEqual([]);
});

test("a login that the backend accepts too late leaves nobody logged in there", async () => {
  world.faults.add({ command: "login", kind: "delay", way: "out", ms: 32_000 });
  session.loginWithCredentials("demo", "demo");
  // The answer comes after 32 seconds, within the 40 that this loop lasts, so the checks below
  // also cover what happens after it.
  for (let waited = 0; waited < 40; waited += 1) {
    // Other messages keep the connection alive.
    socket.send({ command: "get_rates", params: {}, rid: "NEWS" });
    await pass(1000);
  }
  expect([currentUserId(), alerts()]).toEqual(["", ["USER.USER_ALERTS.ERROR_TITLE"]]);
  expect([...world.connections].some(({ player }) => player)).toBe(false);
});

test("a login that is restored after its player has left doesn't lend their money to the next", async () => {
  await logIn();
  // Held for 5000 ms, the restoring is still open when the player logs out after 3100 ms, and ends
  // during the 10 seconds after the next login.
  world.faults.add({ command: "restore_login", kind: "delay", way: "in", ms: 5000, frames: 1 });
  breakConnection();
  await pass(3100);
  session.logout();
  await pass(20);
  session.loginWithCredentials("demo-dollar", "demo");
  await pass(10_000);
  expect(await look()).toEqual(["1002", "demo-dollar", true]);
  expect([...world.connections].map(({ player }) => player?.username)).toEqual(["demo-dollar"]);
});

test("a login that is restored after somebody else has begun to type isn't theirs", async () => {
  await logIn();
  closeApp();
  // The fault must be in place before the start, which sends the request; that's why this isn't
  // `restartApp`.
  world.faults.add({ command: "restore_login", kind: "delay", way: "in", ms: 2000, frames: 1 });
  await startApp();
  session.expectNewcomer();
  await pass(10_000);
  expect(await look()).toEqual(nobody);
  // One connection without a player: the backend, too, must have nobody logged in, not just the
  // app.
  expect([...world.connections].map(({ player }) => player?.username)).toEqual([undefined]);
});

test("who gives up on one login can begin the next before the logout is answered", async () => {
  session.loginWithCredentials("demo-factor", "demo");
  await pass(20);
  world.faults.add({ command: "logout", kind: "delay", way: "out", ms: 500 });
  session.logout();
  // The logout is answered after 500 ms and this login after 1000 ms, so the answer to the logout
  // arrives in the middle of the login and mustn't end it.
  world.faults.add({ command: "login", kind: "delay", way: "out", ms: 1000 });
  session.loginWithCredentials("demo", "demo");
  await pass(2000);
  expect(await look()).toEqual(demo);
});

test.each([
  [
    "is refused at first",
    () => world.faults.add({ command: "get", kind: "refuse", frames: 1, code: 12 }),
  ],
  ["tells odd money", () => world.players.get("demo-dollar")?.change({ casino_bonus: {} })],
])("a player whose profile %s can bet in their currency", async (_what, spoil) => {
  spoil();
  session.loginWithCredentials("demo-dollar", "demo");
  await pass(20);
  // Time for the app to ask again after the refusal, which hits a single request.
  await pass(30_000);
  takeErrors();
  expect([isAccountKnown(), currentCurrency()]).toEqual([true, "USD"]);
});

test.each(["before", "after"])(
  "a login typed right %s the connection drops continues on reconnect",
  async (when) => {
    // In one case the login itself runs into the break; in the other the connection is already
    // broken when the player submits it.
    if (when === "before") world.faults.add({ command: "login", kind: "break", frames: 1 });
    else breakConnection();
    session.loginWithCredentials("demo", "demo");
    await pass(3100);
    expect([await look(), alerts()]).toEqual([demo, []]);
  },
);

test("who is logged in stays so, to the backend, too, when a login over theirs breaks off", async () => {
  await logIn();
  world.faults.add({ command: "login", kind: "break", frames: 1 });
  // The wrong password makes sure that the attempt can't succeed if it's repeated after the
  // reconnect.
  session.loginWithCredentials("demo-dollar", "wrong");
  await pass(7000);
  expect(await look()).toEqual(demo);
});

const address = { user_info: { city: "Kiel", password: "demo" } };

test.each([
  ["a bet with an expired login", "CREATE_BETS", { stake: 5 }, true, "INVALID_TOKEN"],
  ["a new address with an expired login", "UPDATE_USER_PROVIDER", address, true, "INVALID_TOKEN"],
  ["a wrong password", "UPDATE_USER_PROVIDER", address, false, "INVALID_USERNAME_PASSWORD"],
])(
  "the backend has one code for logins and passwords, and players read which it is: %s",
  async (_case, rid, params, hasExpired, text) => {
    await logIn();
    // Logs the player out within the backend without a message from the app, which therefore still
    // takes them as logged in.
    if (hasExpired) for (const one of world.connections) world.commands.get("logout")?.({}, one);
    // The same code in all three cases. The last two even send the same request, so just the state
    // of the login can decide which text is read.
    world.faults.add({ kind: "refuse", command: "order", code: 1002 });
    const told: string[] = [];
    socket.request({ command: "order", params, rid }, (outcome) => {
      if (outcome.status === "refused") told.push(outcome.answer.errorText);
    });
    await pass(100);
    expect([told, session.isLoggedIn]).toEqual([[`CORVEX_ERRORS.${text}`], !hasExpired]);
  },
);

test("who mistypes a password reads so soon, even if nobody tells whether the login has expired", async () => {
  await logIn();
  world.faults.add({ kind: "refuse", command: "order", code: 1002 });
  // The question about the login gets no answer, so the app must settle for the password text
  // within the 2100 ms below.
  world.faults.add({ kind: "drop", command: "get_client_info" });
  const onOutcome = vi.fn();
  socket.request(
    { command: "order", params: { password: "dmeo" }, rid: "USER_SET_LIMITS" },
    onOutcome,
  );
  await pass(2100);
  const answer = { errorText: "CORVEX_ERRORS.INVALID_USERNAME_PASSWORD" };
  expect(onOutcome.mock.calls).toMatchObject([[{ status: "refused", answer }]]);
});
