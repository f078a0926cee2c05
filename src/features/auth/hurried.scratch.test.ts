/*
 * Drives the login, the passcode lock and the socket through random actions of a player and faults
 * of the connection, to find orders of events that leave the app in a wrong state. Each run builds
 * the app on a simulated phone and backend, and keeps its own record of who should be logged in
 * and who has proven it. `check` compares the app with that record after each action and each
 * pause. At the end the faults stop, and after a time of quiet the app and the backend have to
 * agree. A failure names its seed and settings, with which the run can be repeated.
 */
import { afterEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { resetPages } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { connectClient } from "../../../sandbox/connectClient";
import { Random } from "../../../sandbox/Random";
import { World } from "../../../sandbox/World";
import { LocalAuthService } from "./passcode/LocalAuthService";
import { PasscodeController } from "./passcode/PasscodeController";
import { SavedPasscode } from "./passcode/SavedPasscode";
import { clearSessionValues } from "./sessionValues";
import { UserSessionController } from "./UserSessionController";

vi.mock("@noble/hashes/pbkdf2.js", () => ({
  // The real derivation is slow by design, and there are up to a thousand runs. Passcode plus salt
  // is enough here, since it still differs for different passcodes.
  pbkdf2: (_h: unknown, p: string, s: Uint8Array) => new Uint8Array([...Buffer.from(p), ...s]),
}));

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const ids: Record<string, string> = {
  demo: "1001",
  "demo-dollar": "1002",
  "demo-empty": "1003",
  "demo-factor": "1004",
};
const names = Object.keys(ids);
const biometrics = { hasBiometrics: async () => false } as never;

let end = () => {};
afterEach(() => {
  end();
  vi.runOnlyPendingTimers();
});

async function run(seed: number, kind: "breaks" | "all", autoLogin: boolean, mobileKey: boolean) {
  const random = new Random(seed);
  const pick = <T>(list: readonly T[]) => list[Math.floor(random.next() * list.length)]!;
  setSiteConfigJson({
    partner: { id: 4, use_recaptcha_key: { enabled: mobileKey, mobile_key: "k" } },
    login: { auto_login: { enabled: autoLogin }, remember_me: { enabled: true } },
  });
  const world = new World({ seed });
  const phone = new FakePhone();
  // The player who should be logged in at the end: set when a login that was sent shows up in the
  // app, emptied by each logout.
  let expected = "";
  // The name in the last login that was sent, until the app shows its player. Till then `expected`
  // stays as it was, because the password may be wrong or the message lost.
  let sentBy: string | undefined;
  let socket!: CorvexSocket, session!: UserSessionController, lock!: PasscodeController;
  const start = async () => {
    socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
    session = new UserSessionController(socket, phone.preferences, phone.secureStore, () =>
      socket.resetSession(),
    );
    lock = new PasscodeController(
      socket,
      phone.preferences,
      new SavedPasscode(phone.secureStore, phone.preferences),
      new LocalAuthService(biometrics, async () => {}, phone.preferences),
      session,
    );
    lock.start();
    // `session` is assigned anew at each restart, while the callbacks below have to keep to the
    // controller of this start.
    const { session: own } = { session };
    const logout = own.logout.bind(own);
    // Replaced on the object itself, so that a logout called by the lock empties `expected` just
    // like one called by this test.
    own.logout = () => {
      expected = "";
      logout();
    };
    socket.init().then(() => {
      // A restart may come before the connection is made; a controller that is disposed by then
      // must not start.
      if (!own.isDisposed) own.start();
    });
    await pass(0);
  };
  // Ends the app, but leaves `phone` and `world` as they are: the next start finds what was saved,
  // as after a real restart.
  const close = () => {
    lock.dispose();
    session.dispose();
    socket.dispose();
    clearSessionValues();
    resetPages();
    alertQueue.reset();
    toastQueue.reset();
  };
  end = close;
  await start();
  const trace: string[] = [];
  let typed: string | undefined; // who typed the password last, and waits
  let proven = ""; // who has shown who they are since the app was left
  const fail = (what: string) => {
    throw new Error(
      `seed ${seed} ${kind} ${autoLogin} ${mobileKey}: ${what}\n${trace.slice(-25).join("\n")}`,
    );
  };
  // The rules that hold at any time, even in the middle of a login. With a passcode set up, an
  // unlocked app needs a proof from the very player who is logged in, and a loaded profile has to
  // be that player's, too.
  const check = () => {
    const id = currentUserId();
    if (sentBy && id === ids[sentBy]) {
      expected = id;
      sentBy = undefined;
    }
    // a typed login proves
    if (typed && id === ids[typed]) {
      proven = id;
    }
    if (id && lock.isPasscodeSetup && proven !== id && !lock.isLocked)
      fail(`${id} is open without a proof`);
    const loaded = session.profile.personal.id;
    if (id && loaded && loaded !== id) fail(`profile of ${loaded} for ${id}`);
    if (!id && loaded) fail(`profile of ${loaded} for nobody`);
  };
  let passcodes: Record<string, string> = {};
  for (let step = 0; step < 60; step++) {
    // Actions that are listed twice are drawn twice as often. One that doesn't fit the present
    // state, such as "right" without a lock, does nothing, and the step is just a pause like
    // "wait".
    const action = pick([
      "login",
      "login",
      "logout",
      "set",
      "leave",
      "right",
      "right",
      "wrong",
      "forgot",
      "restart",
      "break",
      "break",
      "drop",
      "delay",
      "elsewhere",
      "unavailable",
      "refuse",
      "wait",
      "wait",
      "form",
      "code",
      "code",
    ]);
    const name = pick(names);
    trace.push(
      `${action} ${name} id=${currentUserId()} locked=${lock.isLocked} loading=${session.isLoading}`,
    );
    if (action === "login" && !lock.isLocked && !session.isLoggedIn && !session.isLoading) {
      typed = name;
      sentBy = name;
      session.setRememberMe(true);
      session.loginWithCredentials(name, random.next() < 0.8 ? "demo" : "nonsense");
    } else if (action === "logout" && !lock.isLocked && session.isLoggedIn && random.next() < 0.4) {
      session.logout();
      typed = undefined;
    } else if (action === "set" && !lock.isLocked && session.isLoggedIn && !session.isLoggingOut) {
      // Read before the passcode is stored, since somebody else may be logged in when that is
      // done.
      const id = currentUserId();
      await lock.storePasscode("1234");
      passcodes = { [id]: "1234" };
      proven = id;
    } else if (action === "leave") {
      lock.lock();
      // Whatever was proven before no longer counts, and neither does a login still under way:
      // without clearing `typed`, its late success would pass for a proof.
      proven = "";
      typed = undefined;
    } else if (action === "right" && lock.isLocked) {
      // Kept from before the wait, so that the proof goes to the player whose lock was opened.
      const who = session.playerId;
      if (await lock.enterPasscode("1234")) proven = who;
    } else if (action === "wrong" && lock.isLocked && random.next() < 0.5) {
      await lock.enterPasscode("0000");
    } else if (action === "forgot" && lock.isLocked && random.next() < 0.3) {
      lock.logOut();
    } else if (action === "restart") {
      close();
      proven = "";
      typed = undefined;
      await start();
    } else if (action === "break") world.faults.add({ kind: "break" });
    else if (action === "drop" && random.next() < 0.5) {
      world.faults.add({ kind: "drop", way: pick(["in", "out"] as const), frames: 3 });
    } else if (action === "delay") {
      world.faults.add({ kind: "delay", ms: 5000, frames: 3 });
    } else if (kind === "all" && action === "elsewhere") {
      const client = connectClient(world);
      const asked = client
        .openSession()
        .then(() => client.ask("login", { username: name, password: "demo" }))
        .catch(() => {});
      // Lets the login set out, but doesn't wait for its answer: the clock only moves through
      // `pass`, so waiting for `asked` could last forever. Closing the connection may make it
      // fail, hence the empty `catch`.
      await pass(10);
      void asked;
      client.connection.close();
    } else if (kind === "all" && action === "unavailable")
      world.faults.add({
        kind: "refuse",
        command: "restore_login",
        code: pick([3, 23, 99]),
        frames: 1,
      });
    else if (kind === "all" && action === "refuse")
      world.faults.add({
        kind: "refuse",
        command: pick(["login", "logout", "get"]),
        code: pick([3, 23, 99]),
        frames: 1,
      });
    else if (action === "code" && !lock.isLocked && (session as any).secondFactor.session) {
      const step = (session as any).secondFactor;
      if (random.next() < 0.8)
        socket.ask(
          { command: "apply_two_factor_authentication_code", params: { code: "123456" } },
          (outcome) => {
            // Read before `completeLogin`, which may change the step. Only a typed login proves
            // who the player is, not one restored with a code.
            const { isTyped } = step;
            if (outcome.status !== "answered") return;
            session.completeLogin();
            if (isTyped) proven = currentUserId();
          },
        );
      else if (session.isLoading) session.logout();
      else session.clearTemporarySession();
    } else if (action === "form") {
      const saved = await session.readStayLoggedInCredentials();
      // A filled-in form would let whoever holds the phone log in without the passcode, so nothing
      // may be offered while one is stored.
      if (saved && phone.secrets.has("PASS_CODE")) fail("form filled in beside a passcode");
    }
    check();
    for (let i = 0; i < 4; i++) {
      // The product of two random numbers favours short pauses but allows nearly 8 seconds: 0.5
      // and 0.5 give 2000 ms, 0.9 and 0.1 only 720 ms.
      await pass(Math.floor(random.next() * random.next() * 8000));
      check();
    }
  }
  // All is well again.
  world.faults.clear();
  await pass(120_000);
  check();
  // A login that still waits for its code is neither in nor out, so the comparisons below don't
  // apply.
  if ((session as any).secondFactor.session) {
    close();
    end = () => {};
    vi.clearAllTimers();
    return;
  }
  const [connection] = [...world.connections];
  const backendSays = connection?.player ? String(connection.player.profile.id) : "";
  if (world.connections.size !== 1) fail(`${world.connections.size} connections`);
  if (backendSays !== currentUserId()) fail(`backend: ${backendSays}, app: ${currentUserId()}`);
  // Only with mere breaks can the record foretell the outcome. Logins elsewhere and refusals,
  // which "all" adds, may rightly log the player out.
  if (kind === "breaks" && currentUserId() !== expected)
    fail(`expected ${expected}, is ${currentUserId()}`);
  if (session.isLoading) fail("still loading");
  if (!currentUserId() && phone.preferences.read("user_id", "") && session.playerId)
    fail("remembered, but never restored");
  if (currentUserId()) {
    // Being logged in isn't enough: a change at the backend must still reach the profile, which
    // fails if the app has lost its subscription in some reconnect.
    connection!.player!.change({ balance: 77.5 });
    world.push();
    await pass(10);
    if (!session.profile.balance.balance.eq(77.5))
      fail(`no news of the money, profile loaded: ${session.isProfileLoaded}`);
  }
  close();
  // The next seed runs within the same test, before any `afterEach`. So the run cleans up by
  // itself, and leaves nothing to dispose twice.
  end = () => {};
  vi.clearAllTimers();
}

test.each(["breaks", "all"] as const)(
  "%s",
  async (kind) => {
    const failures: string[] = [];
    for (let seed = 1; seed <= 500; seed++) {
      try {
        // Mixes the settings: seed 1 has neither, 2 logs in automatically, 5 has the mobile key,
        // and 10 has both.
        await run(seed, kind, seed % 2 === 0, seed % 5 === 0);
      } catch (error) {
        failures.push(String(error));
        end();
        end = () => {};
        vi.clearAllTimers();
      }
      // Four failures are enough to see a pattern. They are compared as one text, so that the
      // report shows each with its trace.
      if (failures.length > 3) break;
    }
    expect(failures.join("\n\n")).toBe("");
  },
  300_000,
);
