/*
 * Checks that a logged-in player can't go anywhere until the backend's profile holds the
 * confirmation, and that waiting navigation then runs or is dropped. The tests use the real
 * session, gate and navigator with a simulated backend, and change the player there to stand for a
 * confirmation. They read the result from the navigator's stack of pages and from appGate. Session
 * values and navigation are shared by the whole module, so each test has to clean up after itself.
 */
import { act } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { appGate } from "@/core/navigation/appGate";
import { closePage } from "@/core/navigation/closePage";
import { openLoginPage } from "@/core/navigation/loginPages";
import { openMainTab } from "@/core/navigation/mainTabOpeners";
import { navigator, openPage } from "@/core/navigation/openPage";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import { clearSessionValues } from "@/features/auth/sessionValues";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { renderNavigator } from "~tests/renderNavigator";
import { World } from "../../../../sandbox/World";
import { ConfirmationGate } from "./ConfirmationGate";

let world: World;
let session: UserSessionController;
let end: () => void;

/**
 * Timers can change what is rendered, so they run inside act, which applies React's updates before
 * the next check.
 */
const pass = (ms = 1000) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * The page's name is read from the route's params, not from the route's own name.
 */
const pages = () =>
  navigator.getRootState()?.routes.map(({ params }) => (params as { name: string }).name);
const confirmed = { terms_and_conditions_version: "sigap_v1" };
/**
 * Looked up at each call, because every test has a new world.
 */
const player = () => world.players.get("demo")!;

beforeEach(async () => {
  setCurrentFlavor("rivolo_br");
  renderNavigator("MainNavigationPage");
  world = new World();
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  const reset = () => socket.resetSession();
  session = new UserSessionController(socket, phone.preferences, phone.secureStore, reset);
  const gate = new ConfirmationGate(session);
  for (const one of [session, gate]) one.start();
  appGate.set("start", false);
  await pass();
  // Disposes in reverse: the gate uses the session, and the session uses the socket.
  end = () => {
    for (const one of [gate, session, socket]) one.dispose();
  };
});

afterEach(async () => {
  end();
  clearSessionValues();
  await pass(5000);
});

test("what was to follow the login waits until the profile says that the player has confirmed it", async () => {
  openLoginPage(() => openPage("WalletPage", { tab: "deposit" }));
  await pass();
  session.loginWithCredentials("demo", "demo");
  // This and the page given to openLoginPage both have to wait. In the end SettingsPage lies below
  // WalletPage, so the order in which they're released is checked too.
  whenAppIsOpen(() => openPage("SettingsPage"));
  await pass();
  openMainTab("sport");
  await pass();
  expect(pages()).toEqual(["MainNavigationPage", "KycProcessPage"]);

  // The page closes, but the backend hasn't got a confirmation.
  act(() => closePage("KycProcessPage"));
  await pass();
  expect(pages()).toEqual(["MainNavigationPage", "KycProcessPage"]);

  // The player is changed before the page closes, so this time closing it finds a confirmation and
  // the page doesn't come back.
  player().change(confirmed);
  act(() => closePage("KycProcessPage"));
  await pass();
  expect(pages()).toEqual(["MainNavigationPage", "SettingsPage", "WalletPage"]);
});

test("who has confirmed it on another device may go on here, too", async () => {
  session.loginWithCredentials("demo", "demo");
  await pass();
  openPage("SettingsPage");
  player().change(confirmed);
  // Pushes the changed profile to the app. KycProcessPage must then go away without being closed
  // by the test, and the held SettingsPage opens.
  world.push();
  await pass();
  expect([pages(), appGate.isOpen]).toEqual([["MainNavigationPage", "SettingsPage"], true]);
});

test("whoever logs out leaves nothing of it to the next player", async () => {
  session.loginWithCredentials("demo", "demo");
  await pass();
  openPage("SettingsPage");
  session.logout();
  await pass();
  expect([pages(), appGate.isOpen]).toEqual([["MainNavigationPage"], true]);
  // The second login is already confirmed, so nothing would hold back a page left over from the
  // first one. That SettingsPage still doesn't open shows that logging out has dropped it.
  player().change(confirmed);
  session.loginWithCredentials("demo", "demo");
  await pass();
  expect([pages(), appGate.isOpen]).toEqual([["MainNavigationPage"], true]);
});
