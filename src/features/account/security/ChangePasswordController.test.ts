import { expect, test, vi } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import { readPartnerConfig, setPartnerConfig } from "@/core/backend/PartnerConfig";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { faultTest } from "~tests/faultTest";
import { ChangePasswordController } from "./ChangePasswordController";
import { passwordRules } from "./passwordRules";

class Player extends FakePlayer {
  hasSavedPassword = true;

  forgetPassword() {
    const had = this.hasSavedPassword;
    this.hasSavedPassword = false;
    return () => {
      this.hasSavedPassword = had;
    };
  }
}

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
      world.players.get("demo")!.password = "demo";
      opened = open(backend);
      const { controller, player } = opened;
      return {
        tap: () => controller.change({ current: "demo", next: "better" }),
        isToldDone: () => alertQueue.alerts.some(({ title }) => title.endsWith("SUCCESS_TITLE")),
        isToldInDoubt: () => alertQueue.alerts.some(({ title }) => title.endsWith("UNKNOWN_TITLE")),
        dispose() {
          expect(player.hasSavedPassword && world.players.get("demo")!.password !== "demo").toBe(
            false,
          );
          controller.dispose();
        },
      };
    },
    countDone: ({ players }) => (players.get("demo")!.password === "demo" ? 0 : 1),
  });
});

test("where a code has to come by SMS, players without a phone number are asked for that", async () => {
  setPartnerConfig(readPartnerConfig({ sms_restrictions: [3] }));
  const backend = new FakeBackend();
  const askForCode = vi.fn(async () => "123456");
  const { controller, player } = open(backend, askForCode);
  player.load({ phone: "" });
  await controller.change({ current: "old", next: "better" });
  expect(alertQueue.alerts.map(({ title }) => title)).toEqual([
    "USER.SMS_CONFIRMATION.PHONE_ALERT.TITLE",
  ]);
  expect([askForCode.mock.calls, backend.sent, controller.isSending]).toEqual([[], [], false]);
  alertQueue.reset();
  controller.dispose();
});

test("a new password is judged as at the registration, but for what compares it with other fields", () => {
  const validators = [{ function: "minLength8" }, { function: "notEqual", linkedKey: "email" }];
  const password = { type: "password", keys: ["password"], validators };
  setSiteConfigJson({ registration: [{ fields: [[password]] }] });
  expect(passwordRules().filter(({ linkedKey }) => linkedKey)).toEqual([]);
  expect(passwordRules().some(({ check }) => check("", undefined))).toBe(true);
  expect(passwordRules().some(({ check }) => check("A good one 1", undefined))).toBe(false);
});
