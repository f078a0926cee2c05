import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { LocalAuthService } from "@/features/auth/passcode/LocalAuthService";
import { PasscodeController } from "@/features/auth/passcode/PasscodeController";
import { SavedPasscode } from "@/features/auth/passcode/SavedPasscode";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { AppLock } from "./AppLock";

let backend: FakeBackend;
let session: UserSessionController;
let passcode: PasscodeController;

const askForTrustedBiometrics =
  vi.fn<typeof import("@/core/platform/biometrics").askForTrustedBiometrics>();

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const isLockShown = () => screen.queryByText(/ENTER_PASSCODE$/) !== null;

/** "<" is the delete key. */
async function press(keys: string) {
  for (const key of keys) {
    fireEvent.keyDown(document.body, { key: key === "<" ? "Backspace" : key });
  }
  await pass(600);
}

/** Opens the app of a player with a passcode, who may have biometrics too. */
async function open(hasBiometrics = false) {
  const saved = new SavedPasscode(phone.secureStore, phone.preferences);
  await saved.save("1234", "7");
  saved.setBiometrics(hasBiometrics);
  passcode.start();
  renderWith([session, passcode], <AppLock />);
  await pass(0);
}

let phone: FakePhone;

beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  const { preferences, secureStore } = phone;
  preferences.save("user_id", "7");
  session = new UserSessionController(backend, preferences, secureStore);
  const biometrics = { hasBiometrics: async () => true, askForTrustedBiometrics } as never;
  passcode = new PasscodeController(
    backend,
    preferences,
    new SavedPasscode(secureStore, preferences),
    new LocalAuthService(biometrics, async () => {}, preferences),
    session,
  );
});

afterEach(() => {
  session.dispose();
  passcode.dispose();
  vi.clearAllMocks();
});

test("a locked app opens to the right passcode alone", async () => {
  await open();
  await press("00009");
  screen.getByText("SECURITY.PASSCODE_PAGE.WRONG");
  expect(isLockShown()).toBe(true);
  await press("1234");
  expect(isLockShown()).toBe(false);
});

test("only the lock's own questions are asked before it opens", async () => {
  await open();
  await press("<");
  screen.getByText("ENTER_PASSCODE_PAGE.CANCEL_ALERT_TITLE");
  expect(alertQueue.alerts).toEqual([]);
  await press("1234");
  expect(screen.queryByRole("alertdialog")).toBeNull();
});

test.each([
  ["recognised", false],
  ["changed", true],
] as const)("a phone that says %s leaves the app locked: %s", async (answer, isLocked) => {
  askForTrustedBiometrics.mockResolvedValue(answer);
  await open(true);
  await pass(600);
  expect(isLockShown()).toBe(isLocked);
  expect(screen.queryByText("SECURITY.PASSCODE_PAGE.BIOMETRICS_CHANGED") !== null).toBe(isLocked);
});
