/*
 * Plays whole sessions of a restricted player, with the real session, identity and gate
 * controllers connected to a simulated backend through a real socket. The phone and the identity
 * checks are fakes. Pages aren't drawn: a spy on the navigator collects the names of those pushed
 * during a login, which shows whether anything got past the gate.
 */
import type { StackActions } from "@react-navigation/native";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { appGate } from "@/core/navigation/appGate";
import { navigator, openPage, type RouteParams } from "@/core/navigation/openPage";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { channelTo } from "~tests/channelTo";
import { FakeIdentityChecks } from "~tests/FakeIdentityChecks";
import { FakePhone } from "~tests/FakePhone";
import { Random } from "../../../../sandbox/Random";
import { World } from "../../../../sandbox/World";
import { IdentitySdkController } from "./IdentitySdkController";
import { MandatorySumSubVerificationState } from "./MandatorySumSubVerificationState";

let world: World;
let session: UserSessionController;
let checks: FakeIdentityChecks;
let gate: MandatorySumSubVerificationState;
let controllers: readonly ChangeNotifier[];
let opened: string[];

const pass = (ms = 100) => vi.advanceTimersByTimeAsync(ms);

/**
 * In an unlocked app and without a second factor, the default 100 ms are enough for a restricted
 * player's login, token request and first check: it's already open when this returns.
 */
async function logIn(name = "demo-restricted") {
  session.loginWithCredentials(name, "demo");
  await pass();
}

beforeEach(async () => {
  setSiteConfigJson({ features: { unique_gaming_account: { enabled: true } } });
  opened = [];
  // No navigation container is mounted, so the navigator has to look ready, and its actions are
  // caught below.
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "canGoBack").mockReturnValue(false);
  vi.spyOn(navigator, "dispatch").mockImplementation((action) => {
    const { type, payload } = action as ReturnType<typeof StackActions.push>;
    // Guests can open any page.
    if (type === "PUSH" && session.isLoggedIn) opened.push((payload.params as RouteParams).name);
  });
  world = new World();
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  await pass();
  const reset = () => socket.resetSession();
  session = new UserSessionController(socket, phone.preferences, phone.secureStore, reset);
  checks = new FakeIdentityChecks();
  const identity = new IdentitySdkController(socket, session, checks.open);
  gate = new MandatorySumSubVerificationState(session, identity);
  for (const one of [session, identity, gate]) one.start();
  // As long as "start" is set, the gate doesn't show its page, even to a restricted player.
  appGate.set("start", false);
  await pass();
  // Ordered for disposal: the gate uses the identity controller and the session, and both of these
  // use the socket, so the socket goes last.
  controllers = [gate, identity, session, socket];
});

afterEach(async () => {
  for (const one of controllers) one.dispose();
  clearSessionValues();
  await pass(5000);
});

test("a restricted player fails, tries again, passes, and the link that waited opens", async () => {
  await logIn();
  whenAppIsOpen(() => openPage("SettingsPage"));
  expect([gate.isShown, gate.isLoading, checks.begun.length]).toEqual([true, true, 1]);
  // `false` marks the check as unsuccessful. `accessToken` then rejects, and the gate stays up
  // with `hasFailed` set.
  checks.end("Failed", false);
  await pass();
  expect([gate.isShown, gate.isLoading, gate.hasFailed]).toEqual([true, false, true]);

  gate.runVerificationForRestrictedClient();
  await pass();
  expect([gate.hasFailed, checks.begun.length, opened.length]).toEqual([false, 2, 0]);
  // This has to come before the end of the check, because the gate then asks the backend only once
  // whether the player may go on.
  world.players.get("demo-restricted")!.change({ is_client_restricted: false });
  checks.end("Approved");
  await pass(500);
  expect([gate.isShown, appGate.isOpen]).toEqual([false, true]);
  expect(opened).toEqual(["SettingsPage"]);
});

test("whoever can't pass logs out, and the next player meets no gate", async () => {
  await logIn();
  openPage("SettingsPage");
  gate.logOut();
  await pass(500);
  expect([session.isLoggedIn, gate.isShown, checks.isOpen]).toEqual([false, false, false]);
  await logIn("demo");
  // The one check counted here is the restricted player's. The second login has begun none.
  expect([gate.isShown, appGate.isLocked, checks.begun.length]).toEqual([false, false, 1]);
  expect(opened).toEqual([]);
});

test("a page that something opens during the logout isn't left for whoever comes next", async () => {
  await logIn();
  gate.logOut();
  const onClosed = vi.fn();
  // The promise has to settle although the player is gone. Code that awaits a page, as
  // `ConfirmationGate` does, would otherwise never continue.
  openPage("SettingsPage").then(onClosed);
  await pass(500);
  expect([session.isLoggedIn, onClosed.mock.calls.length]).toEqual([false, 1]);
});

test("a second factor lets no link slip in before the gate", async () => {
  world.players.get("demo-restricted")!.change({ is_two_factor_authentication_enabled: true });
  await logIn();
  whenAppIsOpen(() => openPage("SettingsPage"));
  session.completeLogin();
  // No time passes after `completeLogin`, so the gate must already be up when that call returns.
  // If it came any later, the waiting link could open first.
  expect([session.isLoggedIn, gate.isShown, opened]).toEqual([true, true, []]);
});

test("1,000 random tries lead a restricted player nowhere, and never to two checks at once", async () => {
  await logIn();
  // The seed is the same on each run.
  const random = new Random(28);
  let openedWhileLocked = 0;
  const tries: Readonly<Record<string, () => unknown>> = {
    tap: () => void openPage("SettingsPage"),
    link: () => whenAppIsOpen(() => openPage("SettingsPage")),
    retry: () => void gate.runVerificationForRestrictedClient(),
    profileButton: () => gate.recheckRestriction(),
    lock: () => appGate.set("lock", true),
    unlock: () => appGate.set("lock", false),
    break: () => {
      for (const connection of world.connections) connection.close();
    },
    // Unlike `leave`, this ends the check as a success, though without approval. The run doesn't
    // fail, but the player is still restricted and the gate has to stay.
    refuse: () => checks.end("FinallyRejected"),
    leave: () => checks.end("Incomplete", false),
    wait: () => pass(5000),
    profile: () => world.players.get("demo-restricted")!.change({ balance: random.next() }),
    changePlayer: async () => {
      session.logout();
      await logIn();
    },
  };
  const names = Object.keys(tries);
  for (let count = 0; count < 1000; count++) {
    const begun = checks.begun.length;
    // With 12 tries, a random 0.5 gives index 6, which is `break`. The number must stay below 1,
    // or the index would fall outside the list.
    await tries[names[Math.floor(random.next() * names.length)]!]!();
    // Pauses of up to 200 ms let the next try fall in the middle of a login, a token request or a
    // closing check, as well as after it.
    await pass(random.next() * 200);
    if (!session.isLoggedIn) await logIn();
    // Counts only checks that have started while the app was locked: one that is already open may stay
    // open.
    if (appGate.has("lock") && checks.begun.length > begun) openedWhileLocked += 1;
  }
  expect({ pages: opened.length, twice: checks.refused, openedWhileLocked }).toEqual({
    pages: 0,
    twice: 0,
    openedWhileLocked: 0,
  });
  // Makes sure that the zeros above mean something: they would also hold if hardly any check had
  // begun.
  expect(checks.begun.length).toBeGreaterThan(50);
});
