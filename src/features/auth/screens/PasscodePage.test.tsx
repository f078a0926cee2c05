import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { setTexts } from "@/core/localization/translate";
import type { PageArguments } from "@/core/navigation/pages";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { LocalAuthService } from "../passcode/LocalAuthService";
import { PasscodeController } from "../passcode/PasscodeController";
import { SavedPasscode } from "../passcode/SavedPasscode";
import { UserSessionController } from "../UserSessionController";
import { PasscodePage } from "./PasscodePage";

let backend: FakeBackend;
let session: UserSessionController;
let passcode: PasscodeController;

const close = vi.fn();
const trustKnownBiometrics = vi.fn<typeof import("@/core/platform/biometrics").askForBiometrics>();

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const alerts = () => alertQueue.alerts.map(({ title }) => title);
const countDigits = () => Number(screen.getByRole("img").getAttribute("aria-label"));

async function open(place: PageArguments<"PasscodePage">) {
  const page = <PasscodePage name="PasscodePage" arguments={place} close={close} />;
  renderWith([session, passcode], page);
  await pass(0);
}

/** Types digits; "<" is the delete key. */
async function press(keys: string) {
  for (const key of keys) {
    fireEvent.keyDown(document.body, { key: key === "<" ? "Backspace" : key });
  }
  await pass(0);
}

beforeEach(async () => {
  setTexts({ SECURITY: { PASSCODE_PAGE: { ENTERED: "{count}" } } });
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
  const biometrics = { hasBiometrics: async () => true, trustKnownBiometrics } as never;
  const localAuth = new LocalAuthService(biometrics, async () => {}, preferences);
  passcode = new PasscodeController(
    backend,
    preferences,
    new SavedPasscode(secureStore, preferences),
    localAuth,
    session,
  );
  trustKnownBiometrics.mockResolvedValue("recognised");
  setCurrentUserId("7");
});

afterEach(() => {
  session.dispose();
  passcode.dispose();
  toastQueue.reset();
  vi.clearAllMocks();
});

test("a new passcode is entered twice; what doesn't match can be corrected", async () => {
  await open({ flow: "setUp", withBiometrics: true });
  await press("1234");
  await press("1235");
  expect([alerts(), countDigits(), passcode.isPasscodeSetup]).toEqual([
    ["SETUP_PASSCODE_PAGE.ALERT.DOESNT_MATCH.TITLE"],
    4,
    false,
  ]);
  await press("<4");
  expect([passcode.isPasscodeSetup, passcode.isBiometricSetup]).toEqual([true, true]);
  expect(toastQueue.toasts).toHaveLength(1);
  await pass(200);
});

test("only who knows the passcode can take it away", async () => {
  await passcode.storePasscode("1234");
  await open({ flow: "remove" });
  await press("4321");
  await pass(600);
  expect(passcode.isPasscodeSetup).toBe(true);
  await press("1234");
  expect([passcode.isPasscodeSetup, close.mock.calls.length]).toEqual([false, 1]);
});
