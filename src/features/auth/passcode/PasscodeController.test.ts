/*
 * Plays whole stories of a player with a passcode: logins, restarts, locks, wrong entries, logouts
 * and offers. The session, passcode and biometrics services are real, while the backend, the phone
 * and the phone's biometric prompts are fakes. `start` replaces the controllers but keeps the fake
 * phone, so what was stored there survives as it would on a real restart. The helpers answer the
 * backend's requests by their rid and then let pending promises finish, so expectations see the
 * settled state.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { appGate } from "@/core/navigation/appGate";
import { navigator, openPage, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { takeErrors } from "~tests/reportedErrors";
import { clearSessionValues } from "../sessionValues";
import { UserSessionController } from "../UserSessionController";
import { LocalAuthService } from "./LocalAuthService";
import { PasscodeController } from "./PasscodeController";
import { SavedPasscode } from "./SavedPasscode";

type Biometrics = typeof import("@/core/platform/biometrics");

let backend: FakeBackend;
let phone: FakePhone;
let session: UserSessionController;
let passcode: PasscodeController;

/**
 * Stands in for the platform module. `beforeEach` lets the three prompts succeed, and single tests
 * override that.
 */
const biometrics = {
  hasBiometrics: vi.fn(async () => true),
  askForBiometrics: vi.fn<Biometrics["askForBiometrics"]>(),
  trustKnownBiometrics: vi.fn<Biometrics["trustKnownBiometrics"]>(),
  askForTrustedBiometrics: vi.fn<Biometrics["askForTrustedBiometrics"]>(),
};
const openAppSettings = vi.fn(async () => {});

/**
 * Starts the app again on the same phone. The order in which the controllers listen must make no
 * difference.
 */
async function start(order: "session first" | "lock first" = "lock first") {
  // The old controllers must stop listening before new ones share the same backend and phone.
  endApp();
  const { preferences, secureStore } = phone;
  session = new UserSessionController(backend, preferences, secureStore);
  passcode = new PasscodeController(
    backend,
    preferences,
    new SavedPasscode(secureStore, preferences),
    new LocalAuthService(biometrics, openAppSettings, preferences),
    session,
  );
  const controllers = [passcode, session];
  for (const one of order === "lock first" ? controllers : controllers.reverse()) one.start();
  // Lets the work that `start` leaves running, such as the search for biometrics, finish before
  // the test goes on.
  await pass(0);
}

function endApp() {
  passcode?.dispose();
  session?.dispose();
  // `isLocked` compares the player with an id that is kept outside the controllers, so disposing
  // of them alone wouldn't imitate a restart.
  clearSessionValues();
}

async function logIn(userId = "7") {
  // The tests that restart the app rely on a remembered login.
  session.setRememberMe(true);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { auth_token: "token", user_id: userId });
  await pass(0);
}

async function logOut() {
  session.logout();
  backend.answer("LOGOUT");
  await pass(0);
}

async function logInWithPasscode(code = "1234") {
  await logIn();
  // Storing a passcode also unlocks the app, so tests begin unlocked after this.
  await passcode.storePasscode(code);
}

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const titles = () => alertQueue.alerts.map(({ title }) => title);

async function press(label: string) {
  const [alert] = alertQueue.alerts;
  // Emptied before the handler runs: an alert which the handler itself shows must stay in the
  // queue.
  alertQueue.reset();
  alert?.actions.find((action) => action.label === label)?.onPressed?.();
  await pass(0);
}

beforeEach(async () => {
  backend = new FakeBackend();
  phone = new FakePhone();
  biometrics.askForBiometrics.mockResolvedValue("recognised");
  biometrics.trustKnownBiometrics.mockResolvedValue("recognised");
  biometrics.askForTrustedBiometrics.mockResolvedValue("recognised");
  await start();
});

afterEach(() => {
  endApp();
  toastQueue.reset();
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

test("a passcode whose digits are lost locks nobody out who has logged in again", async () => {
  await logInWithPasscode();
  // The record that a passcode exists remains while its hash is gone, so no entry could match. The
  // typed login below notices this and resets the passcode.
  phone.secrets.clear();
  await start();
  await logIn();
  passcode.lock();
  expect([session.isLoggedIn, passcode.isLocked]).toEqual([true, false]);
});

test.each(["session first", "lock first"] as const)(
  "a new start is locked from its first moment, a mere break of the connection isn't: %s",
  async (order) => {
    await logInWithPasscode();
    // The controllers live on, and with them the proof that the player unlocked the app.
    backend.reconnect();
    backend.answer("RESTORE_LOGIN", { user_id: 7 });
    expect(passcode.isLocked).toBe(false);

    await start(order);
    // The saved passcode alone decides this, as the backend hasn't answered yet.
    expect(passcode.isLocked).toBe(true);
    backend.answer("RESTORE_LOGIN", { user_id: 7 });
    // A restored login shows which player it is, not who holds the phone, so the lock stays.
    expect([session.isLoggedIn, passcode.isLocked]).toEqual([true, true]);
    expect(await passcode.enterPasscode("1234")).toBe(true);
    expect(passcode.isLocked).toBe(false);
  },
);

test("whoever unlocks the app before the login is restored isn't asked again", async () => {
  await logInWithPasscode();
  await start();
  await passcode.enterPasscode("1234");
  // The restored player is the one who was proven by the passcode, so the ids match and nothing
  // locks again.
  backend.answer("RESTORE_LOGIN", { user_id: 7 });
  expect([session.isLoggedIn, passcode.isLocked]).toEqual([true, false]);
});

test("pages asked for while the app is locked open after it, in order", async () => {
  await logInWithPasscode();
  const opened: string[] = [];
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "dispatch").mockImplementation((action) => {
    // Records the name of each page that really reaches the navigator. Pages held back by the gate
    // don't appear here.
    opened.push((action as { payload: { params: RouteParams } }).payload.params.name);
  });
  passcode.lock();
  openPage("LivePage");
  openPage("UkDocumentCheckPage");
  expect([appGate.isLocked, opened]).toEqual([true, []]);
  await passcode.enterPasscode("1234");
  expect(opened).toEqual(["LivePage", "UkDocumentCheckPage"]);

  // Pages and alerts were meant for the player, not for somebody who can't unlock the app.
  passcode.lock();
  const page = openPage("WithdrawalPage");
  showAlert("You won 500 €");
  showToast("Your bet won");
  // The app is locked, so this counts as giving up: the waiting page, alert and toast are dropped
  // before the gate opens again.
  passcode.logOut();
  backend.answer("LOGOUT");
  // The waiting call resolves with undefined instead of hanging, and the two opened pages are
  // still those from before.
  expect([await page, appGate.isLocked, opened.length]).toEqual([undefined, false, 2]);
  expect([titles(), toastQueue.toasts]).toEqual([[], []]);
});

test("a second factor asked of a remembered login opens nothing before the passcode does", async () => {
  setSiteConfigJson({ login: { auto_login: { enabled: true } } });
  await logInWithPasscode();
  await start();
  // With the restore refused, the session logs in with the remembered credentials, which nobody
  // has typed now.
  backend.refuse("RESTORE_LOGIN");
  await pass(0);
  backend.answer("LOGIN_AFTER_RESTORE", {
    auth_token: "token",
    user_id: 7,
    authentication_status: 4,
  });
  passcode.lock();
  expect(passcode.isLocked).toBe(true);
  // Completing the second factor logs the player in but leaves the lock closed, since the passcode
  // is still due.
  session.completeLogin();
  expect([session.isLoggedIn, passcode.isLocked]).toEqual([true, true]);
});

test.each(["before", "after"])(
  "who leaves the app before the login is through has to unlock it, though they come back %s that",
  async (when) => {
    await logInWithPasscode();
    // An ordinary logout keeps the passcode; `passcode.logOut` is what resets it. So the login
    // below meets a saved one.
    await logOut();
    session.loginWithCredentials("ann", "secret");
    const visibility = vi.spyOn(document, "visibilityState", "get").mockReturnValue("hidden");
    document.dispatchEvent(new Event("visibilitychange"));
    const comeBack = () => {
      visibility.mockReturnValue("visible");
      document.dispatchEvent(new Event("visibilitychange"));
    };
    if (when === "before") comeBack();
    backend.answer("LOGIN", { auth_token: "token", user_id: "7" });
    await pass(0);
    if (when === "after") comeBack();
    // A typed login would normally do as proof, but the phone may have changed hands while the app
    // was hidden.
    expect([session.isLoggedIn, passcode.isLocked]).toEqual([true, true]);
  },
);

test("who leaves the app while it looks at the passcode finds it locked", async () => {
  await logInWithPasscode();
  passcode.lock();
  const visibility = vi.spyOn(document, "visibilityState", "get");
  // Not awaited yet, so that the app can be hidden while the entry is still being compared.
  const entered = passcode.enterPasscode("1234");
  visibility.mockReturnValue("hidden");
  // The digits were right, but `unlock` proves nobody while the app is hidden, and so returns
  // false.
  expect([await entered, passcode.isLocked]).toEqual([false, true]);
  visibility.mockRestore();
  expect([await passcode.enterPasscode("1234"), passcode.isLocked]).toEqual([true, false]);
});

test("a passcode concerns nobody but the player who chose it", async () => {
  await logInWithPasscode();
  await passcode.enableBiometrics();
  passcode.lock();
  await logOut();
  // With nobody logged in, the saved passcode belongs to no current player, and the login page
  // stays reachable.
  expect(passcode.isLocked).toBe(false);

  await logIn("8");
  passcode.lock();
  expect([passcode.isLocked, passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([
    false,
    false,
    false,
  ]);
  // The other player's visit has left the first one's passcode and biometrics untouched.
  await logIn();
  expect([passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([true, true]);

  await logIn("8");
  // The phone holds one passcode at a time: this replaces the first player's, and the biometrics
  // that went with it.
  await passcode.storePasscode("5678");
  expect([passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([true, false]);
});

test("a passcode guards all accounts of the player who chose it, whichever they log in to", async () => {
  const enter = async (id: number, owner_id?: number) => {
    await logIn(`${id}`);
    // The profile names the owner of the account, which is what `joinAccounts` uses to link
    // accounts.
    backend.answer("GETUSERINFO", { data: { profile: { [id]: { id, owner_id } } } });
    return passcode.isPasscodeSetup;
  };
  // The passcode is chosen in account 71, owned by 7, so it is valid for 7 as well.
  await enter(71, 7);
  await passcode.storePasscode("1234");
  await logOut();
  // Account 72 has the same owner, 7, and joins as soon as its profile arrives. Accounts 8 and 81
  // belong to owner 8 and stay without a passcode.
  expect([await enter(7), await enter(72, 7), await enter(8), await enter(81, 8)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test("a passcode that wouldn't be there at the next start is refused", async () => {
  await logIn();
  const store = vi.spyOn(phone.stored, "set").mockImplementation(() => {
    throw new Error("No space left");
  });
  // The failure is reported once and returned as false, not thrown at the caller.
  expect([await passcode.storePasscode("1234"), takeErrors().length]).toEqual([false, 1]);
  passcode.lock();
  expect([passcode.isLocked, passcode.isPasscodeSetup]).toEqual([false, false]);

  store.mockRestore();
  // A later write of another value must not carry the refused passcode to the phone with it.
  phone.preferences.save("theme_code", "rivolo_dark");
  await start();
  expect(passcode.isLocked).toBe(false);
});

test("the phone keeps no digits that could be read", async () => {
  await logInWithPasscode("4711");
  // Both the plain and the secure store are searched.
  const kept = [...phone.stored.values(), ...phone.secrets.values()].join();
  expect(kept).not.toContain("4711");
});

test("the third wrong passcode logs out, even when the app starts anew in between", async () => {
  await logInWithPasscode();
  // The right entry in second place sets the count back to 0, so "1111" and "2222" make it 2. The
  // count is stored, and "3333" after the restart is the third.
  for (const entry of ["0000", "1234", "1111", "2222"]) await passcode.enterPasscode(entry);
  await start();
  backend.answer("RESTORE_LOGIN", { user_id: 7 });
  expect([session.isLoggingOut, await passcode.enterPasscode("3333")]).toEqual([false, false]);
  // Until the logout has ended, the player's pages are still mounted, and answers for them may arrive.
  expect([session.isLoggingOut, passcode.isLocked]).toEqual([true, true]);
  await pass(1000);
  // These arrive after the pages were left but before the logout ends, and must vanish as well.
  showAlert("We've paid you 500 €");
  showToast("Your bet won");
  backend.answer("LOGOUT");
  await pass(0);
  expect([passcode.isLocked, passcode.isPasscodeSetup, phone.secrets.size]).toEqual([
    false,
    false,
    0,
  ]);
  // The explanation of the logout is meant for whoever holds the phone, so it outlives the other
  // messages.
  expect([titles(), toastQueue.toasts]).toEqual([
    ["ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_TITLE"],
    [],
  ]);
});

test("a face or finger that the phone has learnt since doesn't open the app", async () => {
  await logInWithPasscode();
  await passcode.enableBiometrics();
  passcode.lock();
  await passcode.unlockByBiometrics();
  expect(passcode.isLocked).toBe(false);

  passcode.lock();
  // The phone answers that its enrolled biometrics differ from those trusted earlier. The app
  // stays locked, and biometrics are switched off until they are enabled anew.
  biometrics.askForTrustedBiometrics.mockResolvedValue("changed");
  await passcode.unlockByBiometrics();
  expect([passcode.isLocked, passcode.isBiometricSetup, passcode.haveBiometricsChanged]).toEqual([
    true,
    false,
    true,
  ]);
});

test("biometrics that fail twice lead to the phone's settings", async () => {
  biometrics.askForBiometrics.mockResolvedValue("unable");
  // The settings open at the second and fourth failure, so the expected calls after each try are
  // 0, 1, 1 and 2.
  for (const times of [0, 1, 1, 2]) {
    expect(await passcode.authenticate()).toBe(false);
    expect(openAppSettings).toHaveBeenCalledTimes(times);
  }
  // Without biometrics, the service gives up before it prompts, and this doesn't count as a
  // failure.
  biometrics.hasBiometrics.mockResolvedValueOnce(false);
  biometrics.askForBiometrics.mockClear();
  expect(await passcode.authenticate()).toBe(false);
  expect(biometrics.askForBiometrics).not.toHaveBeenCalled();
});

test("after a login, the app offers a passcode and then biometrics, once in each version", async () => {
  let opened: RouteParams | undefined;
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "dispatch").mockImplementation((action) => {
    if (typeof action === "object") opened = (action.payload as { params: RouteParams }).params;
  });
  const closePage = async () => {
    // Ends the wait of whoever opened the page, as if the player had closed it without a result.
    settlePage(opened?.ticket, undefined);
    await pass(0);
  };
  const arrive = async () => {
    await logIn();
    // As long as the pause between a login and the offer.
    await pass(2000);
  };
  setSiteConfigJson({
    options: { user_profile_settings: { security: { enabled: true } } },
  });

  // No other alert may cover the page for the new passcode.
  appGate.set("start", false);
  showAlert("Summer cup");
  await arrive();
  // The pause is over, but the open alert still holds the offer back.
  expect(titles()).toEqual(["Summer cup"]);
  await press("OK");
  // The pause runs again once the alert is gone.
  await pass(2000);
  expect(titles()).toEqual(["SETTINGS.SECURITY.BIOMETRIC"]);
  await press("OK");
  expect(opened).toMatchObject({ name: "PasscodePage", arguments: { flow: "setUp" } });
  // Leaving the page without a passcode brings no offer of biometrics, as they only stand in for
  // one.
  await closePage();
  expect(titles()).toEqual([]);
  await arrive();
  expect(titles()).toEqual([]);

  // Pretends that the last offer was made by another version, so the next login brings it again.
  phone.preferences.save("PASS_CODE_BUILD_VERSION", "0.0.1");
  await arrive();
  await press("OK");
  // Stored while the page is still open, so that closing it finds a passcode and goes on to
  // biometrics.
  await passcode.storePasscode("1234");
  await closePage();
  expect(titles()).toEqual(["SETTINGS.SECURITY.BIOMETRIC_SHOW_BIOMETRIC_ALERT_TITLE"]);
  await press("OK");
  expect([passcode.isBiometricSetup, toastQueue.toasts.length]).toEqual([true, 1]);
});
