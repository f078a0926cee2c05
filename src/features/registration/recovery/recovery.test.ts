/*
 * Tests the four recovery controllers against a fake backend. A table runs all of them through
 * what `RecoveryMessage` gives them: one message at a time, and an alert if the answer is lost.
 * The other tests cover the steps before a password reset and what follows a refusal. Results are
 * read from the commands sent and from the shared alert queue.
 */
import { expect, test, vi } from "vitest";
import { readPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import type { JsonObject } from "@/core/backend/protocol";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { ForgotPasswordController } from "./ForgotPasswordController";
import type { RecoveryMessage } from "./RecoveryMessage";
import { RemindUsernameController } from "./RemindUsernameController";
import { ResetPasswordViaSmsController } from "./ResetPasswordViaSmsController";
import { UnblockAccountController } from "./UnblockAccountController";

/**
 * Hides the different arguments of the `send` methods, so that the table can treat the controllers
 * alike.
 */
type Way = (backend: FakeBackend) => { controller: RecoveryMessage; send: () => void };

/**
 * Stands for a confirmation that needs no input: the action runs at once.
 */
const nobodyAsks = { runWithActionConfirmation: (action: () => void) => action() };
/**
 * Gives no code unless a test sets one.
 */
const sms = { askForVerificationCode: vi.fn<() => Promise<string | undefined>>() };
const clear = vi.fn();

const byEmail = (backend: FakeBackend) => {
  const controller = new ForgotPasswordController(backend, nobodyAsks);
  return { controller, send: () => controller.send("a@post.test", clear) };
};
const bySms = (backend: FakeBackend) => {
  const controller = new ResetPasswordViaSmsController(backend, sms);
  return { controller, send: () => controller.send("49151", clear) };
};
const username = (backend: FakeBackend) => {
  const controller = new RemindUsernameController(backend);
  // The spaces are there on purpose: the table expects them to be sent unchanged.
  return { controller, send: () => controller.send("secret ", " 49151") };
};
const unblock = (backend: FakeBackend) => {
  const controller = new UnblockAccountController(backend);
  return { controller, send: () => controller.send("a@post.test") };
};

const alertTitles = () => alertQueue.alerts.map(({ title }) => title);

test.each<[make: Way, rid: string, params: JsonObject, success: string]>([
  [byEmail, "DROP_PASSWORD", { email: "a@post.test" }, "FORGOT_PASSWORD.CHECK_EMAIL_TITLE"],
  [bySms, "RESET_PASSWORD_VIA_SMS", { key: "49151" }, "FORGOT_PASSWORD.CHECK_SMS_TITLE"],
  [
    username,
    "REMIND_USERNAME",
    { phone: " 49151", password: "secret " },
    "REMIND_USERNAME_SUCCESS_TITLE",
  ],
  [
    unblock,
    "SEND_WRONG_LOGIN_ATTEMPTS_RESET_CODE",
    { email: "a@post.test" },
    "ACCOUNT_BLOCKED.SUCCESS_DIALOG.TITLE",
  ],
])("one message at a time, and a lost one is told: %o", (make, rid, params, success) => {
  const backend = new FakeBackend();
  const { controller, send } = make(backend);
  send();
  // Comes while the first message is still open, so it must send nothing. Neither call is awaited:
  // as long as no code is needed, the SMS controller also gets to its request without a pause.
  send();
  // `toEqual` ignores undefined properties, so the SMS row needn't list `reset_code`.
  expect(backend.takeSent().map((command) => command.params)).toEqual([params]);
  // The open request is lost with the connection. That must free the controller, or the next
  // `send` would do nothing.
  backend.reconnect();
  expect([controller.isLoading, alertQueue.alerts.map(({ subtitle }) => subtitle)]).toEqual([
    false,
    ["FORGOT_PASSWORD.NO_ANSWER"],
  ]);
  send();
  backend.answer(rid);
  // Index 1, since the alert about the lost message is still first in the queue.
  expect([controller.isLoading, alertTitles()[1]]).toEqual([false, success]);
});

test("only a password that was reset empties the form", () => {
  const backend = new FakeBackend();
  const { send } = byEmail(backend);
  // The mock is shared, and the successful resets in the table have already called it.
  clear.mockClear();
  send();
  // A refusal ends the request without calling `clear`, so what the player has typed stays for the
  // second try.
  backend.refuse("DROP_PASSWORD", "2024", "unknown");
  expect([clear.mock.calls.length, alertQueue.alerts[0]?.subtitle]).toEqual([0, "unknown"]);
  send();
  backend.answer("DROP_PASSWORD");
  expect(clear).toHaveBeenCalledOnce();
});

test("where the partner wants a code first, nothing is sent without one", async () => {
  // 6 is the code that `ResetPasswordViaSmsController` looks for in this list.
  setPartnerConfig(readPartnerConfig({ sms_restrictions: [1, 6] }));
  const backend = new FakeBackend();
  const { controller, send } = bySms(backend);
  // The first try ends without a code, the second one gets it.
  sms.askForVerificationCode.mockResolvedValueOnce(undefined).mockResolvedValueOnce("123456");
  await send();
  expect([backend.takeSent(), controller.isLoading]).toEqual([[], false]);
  await send();
  expect(backend.sent[0]?.params).toEqual({ key: "49151", reset_code: "123456" });
  // The second request has had no answer and is still open here.
  controller.dispose();
});

test("whoever doesn't prove who they are gets no mail, and can try again", () => {
  const backend = new FakeBackend();
  const asks = {
    // Plays a player who cancels: the action never runs, only `onCancel`.
    runWithActionConfirmation: (_: () => void, { onCancel }: { onCancel?: () => void } = {}) =>
      onCancel?.(),
  };
  const controller = new ForgotPasswordController(backend, asks);
  controller.send("a@post.test", clear);
  // That the flag is false again shows that another `send` would get through.
  expect([backend.sent, controller.isLoading]).toEqual([[], false]);
});
