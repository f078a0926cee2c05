/*
 * Checks the change of password from the tap to the alerts, the SMS code and the login page, and
 * also the rules for a new password. A helper builds the controller with a fake player and with
 * prompts that answer by themselves. The tests then drive a fake backend and look at what was
 * sent, shown or opened.
 */
import { expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { readPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { watchPages } from "~tests/watchPages";
import { ChangePasswordController } from "./ChangePasswordController";
import { passwordRules } from "./passwordRules";

class Player extends FakePlayer {
  hasSavedPassword = true;
  isLoggingOut = false;

  /**
   * Returns an undo that restores the earlier state instead of just setting true. A player who had
   * no saved password still has none after the undo.
   */
  forgetPassword() {
    const had = this.hasSavedPassword;
    this.hasSavedPassword = false;
    return () => {
      this.hasSavedPassword = had;
    };
  }
}

/**
 * The confirmation runs its action at once, so no test has to confirm by hand. The controller is
 * already started, and each test must dispose of it.
 */
function open(backend: Backend, askForVerificationCode = async () => "123456") {
  const player = new Player();
  const controller = new ChangePasswordController(
    backend,
    player,
    { askForVerificationCode },
    { runWithActionConfirmation: (action) => action() },
  );
  controller.start();
  return { player, controller };
}

test("whatever goes wrong, the truth is told, and the app keeps no password that may be old", () => {
  let opened: ReturnType<typeof open>;
  return faultTest({
    command: "update_user_password",
    start(backend, world) {
      // A known starting password lets the checks below tell whether the change reached the
      // server.
      world.players.get("demo")!.password = "demo";
      opened = open(backend);
      const { controller, player } = opened;
      return {
        tap: () => controller.change({ current: "demo", next: "better" }),
        isToldDone: () => alertQueue.alerts.some(({ title }) => title.endsWith("SUCCESS_TITLE")),
        isToldInDoubt: () => alertQueue.alerts.some(({ title }) => title.endsWith("UNKNOWN_TITLE")),
        dispose() {
          // Fails only if the app still keeps a password while the server's has changed.
          // Forgetting it is fine in either case, and keeping it is fine while the server still
          // has "demo".
          expect(player.hasSavedPassword && world.players.get("demo")!.password !== "demo").toBe(
            false,
          );
          controller.dispose();
        },
      };
    },
    // Reads the outcome from the server's state, not from what the player was told.
    countDone: ({ players }) => (players.get("demo")!.password === "demo" ? 0 : 1),
  });
});

const on = { enabled: true };
/**
 * The code is switched on for password changes in particular, inside the general SMS setting.
 */
const sms_confirmation = { ...on, values: { password_change: on } };
const choice = { user_profile_settings: { security: { ...on, values: { sms_confirmation } } } };

// Each case gives a name, the configuration to set before the controller exists, and the reply to
// give once the change is under way. The partner's case needs no reply, while the player's takes
// the confirmation types from the backend.
test.each<[who: string, prepare: () => unknown, answer: (backend: FakeBackend) => unknown]>([
  [
    "the partner",
    () => setPartnerConfig(readPartnerConfig({ sms_restrictions: [3] })),
    () => undefined,
  ],
  [
    "the player",
    () => setSiteConfigJson({ options: choice }),
    (backend) =>
      backend.answer("GET_CLIENT_CONFIRMATION_TYPES", { details: { ConfirmationTypes: ["3"] } }),
  ],
])("where %s wants a code by SMS, no password changes without it", async (_, prepare, answer) => {
  prepare();
  const backend = new FakeBackend();
  const askForCode = vi.fn(async () => "123456");
  const { controller, player } = open(backend, askForCode);
  // Returns the codes found in the sent commands. Commands without one add nothing to the list.
  const change = async (phone: string) => {
    player.load({ phone });
    // Not awaited yet, because the change may be waiting for the reply that the next line gives.
    const changed = controller.change({ current: "old", next: "better" });
    answer(backend);
    await changed;
    return backend.takeSent().flatMap(({ params }) => params?.confirmation_code ?? []);
  };
  // Without a phone number no code is asked for or sent, the controller isn't left in its sending
  // state, and an alert about the phone appears.
  expect([await change(""), askForCode.mock.calls, controller.isSending]).toEqual([[], [], false]);
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual([
    "USER.SMS_CONFIRMATION.PHONE_ALERT.TITLE",
  ]);
  // With a phone number the code is asked for once, with the leading plus removed, and it goes out
  // with the command.
  expect([await change("+4915110"), askForCode.mock.calls]).toEqual([["123456"], [["4915110", 3]]]);
  // The queue is shared by the whole module, so alerts left here would show up in the next case.
  alertQueue.reset();
  controller.dispose();
});

test("after a change of password, the login page opens even if the logout is slow", async () => {
  const { opened } = watchPages();
  const backend = new FakeBackend();
  const { controller, player } = open(backend);
  setCurrentUserId("7");
  // The promise settles before the backend has answered, so the reply can be given afterwards.
  await controller.change({ current: "old", next: "better" });
  // Set before the reply, so the logout is still running when the alert's button is pressed.
  // Nothing is awaited after the press, so the login page must open at once.
  player.isLoggingOut = true;
  backend.answer("CHANGE_PASSWORD");
  alertQueue.alerts[0]?.actions[0]?.onPressed?.();
  expect(opened.map(({ name }) => name)).toEqual(["LoginPage"]);
  controller.dispose();
});

test("a new password is judged as at the registration, but for what compares it with other fields", () => {
  // The second validator compares the password with the email and must be dropped, while the
  // length rule stays.
  const validators = [{ function: "minLength8" }, { function: "notEqual", linkedKey: "email" }];
  const password = { type: "password", keys: ["password"], validators };
  setSiteConfigJson({ registration: [{ fields: [[password]] }] });
  // No rule may keep a linked key. An empty password must break at least one rule, and "A good one
  // 1", with 12 characters, must break none.
  expect(passwordRules().filter(({ linkedKey }) => linkedKey)).toEqual([]);
  expect(passwordRules().some(({ check }) => check("", undefined))).toBe(true);
  expect(passwordRules().some(({ check }) => check("A good one 1", undefined))).toBe(false);
});
