import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { navigator, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { LocalAuthService } from "./LocalAuthService";
import { PasscodeController } from "./PasscodeController";
import { SavedPasscode } from "./SavedPasscode";

let backend: FakeBackend;
let phone: FakePhone;
let passcode: PasscodeController;

const biometrics = {
  hasBiometrics: vi.fn(async () => true),
  askForBiometrics: vi.fn<typeof import("@/core/platform/biometrics").askForBiometrics>(),
};
const openAppSettings = vi.fn(async () => {});
const logout = vi.fn();

/** The app starts, on the same phone as before. */
function start() {
  passcode?.dispose();
  const { preferences, secureStore } = phone;
  passcode = new PasscodeController(
    backend,
    preferences,
    new SavedPasscode(secureStore),
    new LocalAuthService(biometrics, openAppSettings, preferences),
    { logout },
  );
  passcode.start();
}

/** What the session has done by the time that others hear of the answer. */
function answer(rid: string, userId: string) {
  setCurrentUserId(userId);
  backend.answer(rid);
}

async function logInWithPasscode(code = "1234") {
  answer("LOGIN", "7");
  await passcode.storePasscode(code);
}

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const titles = () => alertQueue.alerts.map(({ title }) => title);

async function press(label: string) {
  const [alert] = alertQueue.alerts;
  alertQueue.reset();
  alert?.actions.find((action) => action.label === label)?.onPressed?.();
  await pass(0);
}

beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  biometrics.askForBiometrics.mockResolvedValue("recognised");
  start();
});

afterEach(() => {
  passcode.dispose();
  toastQueue.reset();
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

test("a new start locks the app, a mere break of the connection doesn't", async () => {
  await logInWithPasscode();
  answer("RESTORE_LOGIN", "7");
  expect(passcode.isLocked).toBe(false);

  setCurrentUserId();
  start();
  answer("RESTORE_LOGIN", "7");
  expect(passcode.isLocked).toBe(true);
  expect(await passcode.enterPasscode("1234")).toBe(true);
  expect(passcode.isLocked).toBe(false);
});

test("a passcode concerns nobody but the player who chose it", async () => {
  await logInWithPasscode();
  passcode.enableBiometrics();
  passcode.lock();
  answer("LOGOUT", "");
  expect(passcode.isLocked).toBe(false);

  answer("LOGIN", "8");
  passcode.lock();
  expect([passcode.isLocked, passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([
    false,
    false,
    false,
  ]);
  answer("LOGIN", "7");
  expect([passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([true, true]);

  answer("LOGIN", "8");
  await passcode.storePasscode("5678");
  expect([passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([true, false]);
});

test("the phone keeps no digits that could be read", async () => {
  await logInWithPasscode("4711");
  const kept = [...phone.stored.values(), ...phone.secrets.values()].join();
  expect(kept).not.toContain("4711");
});

test("the third wrong passcode logs out, even when the app starts anew in between", async () => {
  await logInWithPasscode();
  for (const entry of ["0000", "1234", "1111", "2222"]) await passcode.enterPasscode(entry);
  expect(logout).not.toHaveBeenCalled();
  start();
  expect(await passcode.enterPasscode("3333")).toBe(false);
  expect([logout.mock.calls.length, passcode.isPasscodeSetup, titles()]).toEqual([
    1,
    false,
    ["ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_TITLE"],
  ]);
});

test.each([
  ["a refused session", false, false, ["RESTORE_LOGIN"]],
  ["a session that couldn't be asked for", true, false, []],
  ["a refused session that the saved password may yet restore", true, true, ["RESTORE_LOGIN"]],
  ["a refused password", false, true, ["RESTORE_LOGIN", "LOGIN_AFTER_RESTORE"]],
])("after %s, the passcode is kept: %s", async (_, isKept, autoLogin, refused) => {
  setSiteConfigJson({ login: { auto_login: { enabled: autoLogin } } });
  await logInWithPasscode();
  backend.fail("RESTORE_LOGIN");
  for (const rid of refused) backend.refuse(rid);
  expect(passcode.isPasscodeSetup).toBe(isKept);
});

test("biometrics that fail twice lead to the phone's settings", async () => {
  biometrics.askForBiometrics.mockResolvedValue("unable");
  for (const times of [0, 1, 1, 2]) {
    expect(await passcode.authenticate()).toBe(false);
    expect(openAppSettings).toHaveBeenCalledTimes(times);
  }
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
    settlePage(opened?.ticket, undefined);
    await pass(0);
  };
  const logIn = async () => {
    answer("LOGOUT", "");
    answer("LOGIN", "7");
    await pass(2000);
  };
  setSiteConfigJson({
    options: { user_profile_settings: { security: { enabled: true } } },
  });

  await logIn();
  expect(titles()).toEqual(["SETTINGS.SECURITY.BIOMETRIC"]);
  await press("OK");
  expect(opened).toMatchObject({ name: "PasscodePage", arguments: { flow: "setUp" } });
  await closePage();
  expect(titles()).toEqual([]);
  await logIn();
  expect(titles()).toEqual([]);

  phone.preferences.save("PASS_CODE_BUILD_VERSION", "0.0.1");
  await logIn();
  await press("OK");
  await passcode.storePasscode("1234");
  await closePage();
  expect(titles()).toEqual(["SETTINGS.SECURITY.BIOMETRIC_SHOW_BIOMETRIC_ALERT_TITLE"]);
  await press("OK");
  expect([passcode.isBiometricSetup, toastQueue.toasts.length]).toEqual([true, 1]);
});
