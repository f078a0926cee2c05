/*
 * Runs the exclusion orders through real controllers and a real socket against the sandbox's
 * `World`, and checks which alerts and toasts come up and whether a login succeeds. `startApp`
 * builds an app on a world and a phone; a second call with the same two stands for a restart, as
 * only they outlast the app. `World.faults` drops, delays or breaks traffic, where "in" is the way
 * to the backend and "out" the way back. The clock is faked, so timeouts and answers come about
 * only when a test moves time on, mainly with `pass`.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import type { JsonObject } from "@/core/backend/protocol";
import { unconfirmedOrders } from "@/core/backend/unconfirmedOrders";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { requireLogin } from "@/core/navigation/requireLogin";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentUserId } from "@/core/session/currentUserId";
import { storedExclusion } from "@/core/session/storedExclusion";
import { LocalAuthService } from "@/features/auth/passcode/LocalAuthService";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { SavedPasscode } from "@/features/auth/passcode/SavedPasscode";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { protectionTest } from "~tests/protectionTest";
import type { Refusal } from "../../../../sandbox/Refusal";
import { World } from "../../../../sandbox/World";
import { BettingBlockController } from "../schedule/BettingBlockController";
import { newDaySchedule } from "../schedule/SelfExclusionSchedule";
import { SelfExclusionController } from "./SelfExclusionController";

const day = { unit: "days", amount: 1 } as const;

/** Texts that invite to log in: nobody who has just excluded themselves may read them. */
const invitations = [
  "ALERT_AUTO_LOGOUT.TITLE",
  "USER.USER_TOKEN_ERROR.TITLE",
  "FUATURE_UNLOGIN_BLOCKED_ALERT.TITLE",
];
/**
 * Shown while nobody is logged in and the outcome is open. The three titles after it each tell the
 * player how the order ended.
 */
const inDoubt = "USER.USER_ALERTS.EXCLUSION_UNKNOWN.TITLE";
const excluded = "USER.USER_ALERTS.EXCLUDED.TITLE";
const notExcluded = "PROTECTION_ORDER.NOT_EXCLUDED.TITLE";
const unknown = "PROTECTION_ORDER.NO_ANSWER";

/**
 * The titles of alerts seen so far, including those closed since. Some tests also add "opened", to
 * note that `requireLogin` let its action run.
 */
let read: Set<string>;
let stopReading: () => void;

beforeEach(() => {
  read = new Set();
  // The queue holds only current alerts, so titles are collected at each change. Otherwise an
  // alert that came and went during a `pass` would be missed.
  stopReading = alertQueue.addListener(() => {
    for (const { title } of alertQueue.alerts) read.add(title);
  });
});

// The queue is shared by the tests: without this, each one would leave another listener behind.
afterEach(() => stopReading());

const readInvitations = () => invitations.filter((title) => read.has(title));

test("whatever goes wrong, players are excluded when they're told so, and told when they are", async () => {
  // Unlike `read`, this looks at what is on the screen now, toasts included.
  const isTold = (told: string) =>
    [...alertQueue.alerts, ...toastQueue.toasts].some(({ title }) => title === told);
  await protectionTest({
    command: "set_client_self_exclusion",
    start(backend, session) {
      const controller = new SelfExclusionController(backend, session);
      controller.start();
      return {
        tap: () => controller.requestExclusion(day),
        // A confirmed order shows the toast. If its answer was lost, the alert does the telling
        // after the login has been checked.
        isToldInForce: () =>
          isTold("USER.USER_PAGE.SELF_EXCLUSION.TOAST.TITLE") ||
          isTold("USER.USER_ALERTS.EXCLUDED.TITLE"),
        dispose: () => controller.dispose(),
      };
    },
    // `refusalOf` gets a refusal in either case, so only the status tells an excluded player from
    // one who merely sent no token.
    isInForce: (world) => refusalOf(world) === 2008,
    forbidden: invitations,
  });
});

/**
 * The code with which the backend refuses to restore the login of "demo". No login token is sent, so it
 * always refuses.
 */
function refusalOf(world: World): unknown {
  try {
    // The command is called directly, past the socket, so faults can't touch this check.
    return world.commands.get("restore_login")?.({ user_id: 1001 }, world.connect());
  } catch (error) {
    return ((error as Refusal).data as JsonObject).status;
  }
}

/**
 * A way for players to exclude themselves. `isOver` moves the sandbox's calendar past the end; unset:
 * there is no end.
 */
interface Kind {
  /**
   * Only gives the order. The test decides how much time passes and what gets lost before the
   * answer.
   */
  readonly order: (app: App) => void;
  readonly isOver?: JsonObject;
}

/**
 * One minute a day, from midnight. The `day` in here is the weekday's number and hides the period
 * of the same name above.
 */
const week = [1, 2, 3, 4, 5, 6, 7].map((day) => ({
  ...newDaySchedule(day),
  timeFrom: "00:00:00",
  timeTo: "00:01:00",
}));

/**
 * The keys become test names, and two of them are compared as text in the test below, so rename
 * them there, too.
 */
const kinds: Readonly<Record<string, Kind>> = {
  "a break": { order: ({ exclusion }) => exclusion.requestExclusion(day), isOver: { days: 2 } },
  "a day off": { order: ({ exclusion }) => exclusion.takeDayOff(), isOver: { days: 2 } },
  "half a year": {
    order: ({ exclusion }) =>
      exclusion.requestExclusion({ unit: "months", amount: 6 }, { kind: "selfExclusion" }),
    isOver: { days: 181 },
  },
  "a week, with a code": {
    // One week is 10,080 minutes, which `splitExclusionMinutes` turns into 7 days, 0 months and 0
    // years.
    order: ({ exclusion }) =>
      exclusion.requestSmsSelfExclusion({ unit: "weeks", amount: 1 }, "123456"),
    isOver: { days: 8 },
  },
  "hours of the week": {
    // Goes through the other controller. The end is 00:00:10, ten seconds into the minute that
    // `week` leaves open.
    order: ({ hours }) => hours.saveSchedules(week, "demo"),
    isOver: { to: "2026-03-16T00:00:10Z" },
  },
  "the account's end": { order: ({ exclusion }) => exclusion.closeAccount("Enough") },
  "an end for good": { order: ({ exclusion }) => exclusion.excludePermanently("MONEY_LOSS") },
};

/**
 * "the answer" drops a single frame; "the app" drops whatever the backend sends and then restarts
 * the app, so that the order's callback is gone as well.
 */
const losses = ["nothing", "the answer", "the app"];

// Seven kinds times three losses make 21 cases.
test.each(Object.keys(kinds).flatMap((kind) => losses.map((lost) => ({ kind, lost }))))(
  "$kind, with $lost lost: no way leads back until it's over",
  async ({ kind, lost }) => {
    setSiteConfigJson({ partner: { id: 4 }, login: { auto_login: { enabled: true } } });
    const world = new World();
    const phone = new FakePhone();
    // Not a constant: `restart` replaces it, and the closures below must reach the app that is
    // running now.
    let app = await startApp(world, phone);
    const restart = async () => {
      app.close();
      app = await startApp(world, phone);
    };
    const logIn = (username = "demo-wallets") => app.session.loginWithCredentials(username, "demo");

    // Has to come before the login, so that this login is one to be remembered and the restarts
    // below have something to restore.
    app.session.setRememberMe(true);
    logIn();
    await pass(50);
    await app.passcode.storePasscode("1234");
    // Taken while the login is still valid. It serves as the old token below, and as the user
    // expected once the exclusion is over.
    const former = { userId: currentUserId(), authToken: currentAuthToken() };
    expect([former.userId, app.passcode.isPasscodeSetup]).toEqual(["2001", true]);
    const command = "set_client_self_exclusion";
    // Both faults have to be in place before the order is given. This one names the command, so
    // other answers still arrive.
    if (lost === "the answer") world.faults.add({ kind: "drop", way: "out", command, frames: 1 });
    if (lost === "the app") world.faults.add({ kind: "drop", way: "out" });
    kinds[kind]?.order(app);
    await pass(10);
    // Cleared before the restart: the new app must be able to talk to the backend, or its failure
    // to log in would prove nothing.
    world.faults.clear();
    if (lost === "the app") await restart();
    await pass(60_000);

    // Each way is something that could bring a login back. They run on the same app and phone, so
    // what one leaves behind is there for the next.
    const ways: Readonly<Record<string, () => unknown>> = {
      "a break of the connection": () => world.faults.add({ kind: "break" }),
      "a restart": restart,
      "the passcode": () => app.passcode.enterPasscode("1234"),
      "a link, a push or a game": () => requireLogin(() => read.add("opened"), "link"),
      "the password": () => logIn(),
      "a token from before": () => app.session.loginWithToken(former),
      "a further account": () => logIn("demo-wallets-usd"),
    };
    const names = Object.keys(ways);
    // With seven ways, steps 0 to 6 take them in turn, steps 7 to 13 take 0, 2, 4, 6, 1, 3, 5, and
    // the last three take 0, 3, 6. With an eighth way, the second round would take every other one
    // twice and skip the rest.
    for (let step = 0; step < 17; step++) {
      // Goes through the ways in a different order each time.
      const way = names[(step * (1 + Math.floor(step / names.length))) % names.length] ?? "";
      // Some ways return a promise and others nothing; `await` copes with both.
      await ways[way]?.();
      await pass(5000);
      // The way is part of both arrays only so that a failure names it. The titles have been
      // gathered since the test began, so an invitation shown right after the order fails here,
      // too.
      expect([way, currentUserId(), readInvitations(), read.has("opened")]).toEqual([
        way,
        "",
        [],
        false,
      ]);
    }

    const { isOver } = kinds[kind] ?? {};
    // Excluded players aren't invited to log in, not even on the last day of the exclusion. For weekly
    // hours there's no such day: only the backend knows when they open.
    const length = kind === "hours of the week" ? 0 : Number(isOver?.days ?? 20_000) - 2;
    // For the week that is 8 - 2 = 6 days on, for the break 0, and for the two without an end
    // 19,998. Setting the clock fires no timers.
    vi.setSystemTime(Date.now() + length * 24 * 3_600_000);
    requireLogin(() => read.add("opened"), "link");
    expect([readInvitations(), read.has("opened")]).toEqual([[], false]);
    // Others may use this phone.
    expect(storedExclusion.allowsNewAccount).toBe(kind === "the account's end");

    // The two kinds without an end get 20,000 days, more than 54 years, after which the login must
    // still be refused.
    const body = isOver ?? { days: 20_000 };
    world.routes.answer({ method: "POST", url: "/sandbox/calendar", host: "", body });
    logIn();
    await pass(50);
    expect(currentUserId()).toBe(isOver ? former.userId : "");
    // This login must not bring up an alert that the exclusion failed, or got no answer.
    expect([read.has(notExcluded), read.has(unknown)]).toEqual([false, false]);
    // The timers still waiting are run after the close, so that none of them fires in the next
    // test.
    app.close();
    vi.runOnlyPendingTimers();
  },
);

/**
 * One order for each path through the controller: the break ends the login, while the block has
 * `logout: false` and leaves the player logged in.
 */
const orders: Readonly<Record<string, (app: App) => void>> = {
  "a break": ({ exclusion }) => exclusion.requestExclusion(day),
  "a block": ({ exclusion }) =>
    exclusion.requestExclusion(day, { kind: "bettingBlock", logout: false }),
};

// For a break, the next login settles the matter: it succeeds if the order never arrived and is
// refused if only the answer was lost. A login says nothing about a block, so that stays unknown
// both ways.
test.each([
  ["a break", "in", notExcluded],
  ["a break", "out", excluded],
  ["a block", "in", unknown],
  ["a block", "out", unknown],
] as const)(
  "%s, lost on its way %s while the player leaves: they hear of it, and nobody else does",
  async (kind, way, outcome) => {
    const world = new World();
    const phone = new FakePhone();
    // Hands over the titles since the last call and starts afresh. The queue is emptied too, as an
    // alert still open would be collected again at the next change.
    const told = () => {
      const titles = [...read];
      read.clear();
      alertQueue.reset();
      return titles;
    };
    let app = await startApp(world, phone);
    const logIn = async (username: string) => {
      app.session.loginWithCredentials(username, "demo");
      await pass(5000);
    };
    await logIn("demo-wallets");
    orders[kind]?.(app);
    // Nothing waits between the order, the fault and the logout, so the order is still on its way
    // when both happen. Without a `command`, the fault hits all frames in that direction.
    world.faults.add({ kind: "drop", way });
    app.session.logout();
    await pass(60_000);
    world.faults.clear();
    await pass(60_000);
    // Only the last title counts here, as others may have come up before it.
    expect([currentUserId(), told().at(-1)]).toEqual(["", inDoubt]);

    app.close();
    app = await startApp(world, phone);
    requireLogin(() => read.add("opened"), "link");
    // The new app knows of the doubt only through the phone's preferences. The link must bring up
    // this alert alone, and neither an invitation nor the page.
    expect(told()).toEqual([inDoubt]);
    // Another player on the same phone must not learn of the order, nor use up the message meant
    // for the one who gave it.
    await logIn("demo");
    app.session.logout();
    await pass(5000);
    expect(told()).toEqual([]);
    await logIn("demo-wallets");
    expect(told()).toEqual([outcome]);
    app.close();
    vi.runOnlyPendingTimers();
  },
);

// The child account has a user id of its own, so a doubt tied strictly to the id that gave the
// order would go untold here.
test.each([
  ["a break", notExcluded],
  ["a block", unknown],
])("%s that is lost is told in the player's other account, too", async (kind, outcome) => {
  const world = new World();
  const app = await startApp(world, new FakePhone());
  app.session.loginWithCredentials("demo-wallets", "demo");
  await pass(5000);
  const command = "set_client_self_exclusion";
  world.faults.add({ kind: "drop", way: "in", command, frames: 1 });
  orders[kind]?.(app);
  app.accounts.requestChildSession("USD");
  await pass(5000);
  // Exactly one title in the whole test: the outcome, told once.
  expect([currentUserId(), ...read]).toEqual(["2002", outcome]);
  app.close();
  vi.runOnlyPendingTimers();
});

test("an answer that comes after the logout tells the outcome", async () => {
  const world = new World();
  const app = await startApp(world, new FakePhone());
  app.session.loginWithCredentials("demo-wallets", "demo");
  await pass(5000);
  const command = "set_client_self_exclusion";
  // The answer is due after 10 seconds: the first check comes at 5 seconds, the second at 15.
  world.faults.add({ kind: "delay", way: "out", command, frames: 1, ms: 10_000 });
  orders["a block"]?.(app);
  app.session.logout();
  await pass(5000);
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual([inDoubt]);
  await pass(10_000);
  // The late answer must also take away the alert about the doubt, so both queues together hold
  // just the toast.
  expect([...alertQueue.alerts, ...toastQueue.toasts].map(({ title }) => title)).toEqual([
    "USER.USER_PAGE.BETTING_BLOCK.TOAST.TITLE",
  ]);
  // A block restricts betting, not the login, so it must leave no exclusion on the phone.
  expect(storedExclusion.isInForce).toBe(false);
  app.close();
  vi.runOnlyPendingTimers();
});

test.each<[what: string, goOn: (app: App) => void]>([
  ["stays", () => {}],
  ["logs out", ({ session }) => session.logout()],
])("who gives an order before their profile is there, and %s, hears of it", async (_what, goOn) => {
  const world = new World();
  const app = await startApp(world, new FakePhone());
  // Holds the answers to `get` back for a second, so the order, given after 100 ms, comes before
  // the profile.
  world.faults.add({ kind: "delay", way: "out", command: "get", ms: 1000 });
  app.session.loginWithCredentials("demo-wallets-usd", "demo");
  await pass(100);
  const command = "set_client_self_exclusion";
  world.faults.add({ kind: "delay", way: "out", command, ms: 2000 });
  orders["a block"]?.(app);
  goOn(app);
  await pass(5000);
  // The same single toast in both cases: `blockBets` shows it whether or not someone is still
  // logged in.
  expect(toastQueue.toasts.map(({ title }) => title)).toEqual([
    "USER.USER_PAGE.BETTING_BLOCK.TOAST.TITLE",
  ]);
  app.close();
  vi.runOnlyPendingTimers();
});

/**
 * The async variant also lets promises settle between timers, which the controllers' awaited steps
 * need.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

type App = Awaited<ReturnType<typeof startApp>>;

async function startApp(world: World, phone: FakePhone) {
  const { preferences, secureStore } = phone;
  // These two stores are shared by the whole module and outlive an app, so each start ties them to
  // its own phone before any controller runs.
  unconfirmedOrders.keepIn(preferences);
  storedExclusion.keepIn(preferences);
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  const reset = () => socket.resetSession();
  const session = new UserSessionController(socket, preferences, secureStore, reset);
  const saved = new SavedPasscode(secureStore, preferences);
  // `noFaces` is declared further down. That works because `startApp` is first called when a test
  // runs, after the module has been evaluated.
  const passcode = new PasscodeController(socket, preferences, saved, noFaces, session);
  const exclusion = new SelfExclusionController(socket, session);
  const hours = new BettingBlockController(socket, session);
  const accounts = new ChildSessionController(socket, session);
  await pass(10);
  const controllers = [passcode, session, exclusion, hours, accounts];
  for (const one of controllers) one.start();
  await pass(50);
  const close = () => {
    // In the reverse order of the start, with the socket last, because the controllers depend on
    // it.
    for (const one of [...controllers.toReversed(), socket]) one.dispose();
    clearSessionValues();
  };
  return { session, passcode, exclusion, hours, accounts, close };
}

/**
 * A phone without biometrics, which leaves the passcode as the only way to unlock.
 */
const noFaces = new LocalAuthService(
  {
    hasBiometrics: async () => false,
    askForBiometrics: async () => "unable",
    trustKnownBiometrics: async () => "unable",
    askForTrustedBiometrics: async () => "unable",
  },
  async () => undefined,
  new FakePhone().preferences,
);
