/*
 * Plays the backend's answers and the profile's updates against the controller in different
 * orders, and compares what the player would see. A test taps the switch with flip, answers the
 * request, then loads a profile with account, which may be older than the player's last change.
 * The result of look joins the switch, the state of the key and the key itself, so one comparison
 * shows whether all three still agree. Each test starts from a loaded profile with the second
 * factor off.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { TwoFactorController } from "./TwoFactorController";

class Player extends FakePlayer {
  readonly completeLogin = vi.fn();
}

let backend: FakeBackend;
let player: Player;
let twoFactor: TwoFactorController;

/**
 * Does nothing while the switch waits for the password, since the view then has no action.
 */
const flip = () => twoFactor.switchView.action?.();
const account = (isOn: boolean) => player.load({ is_two_factor_authentication_enabled: isOn });
const answerKey = (origin?: string) =>
  backend.answer("ENABLE_TWO_FACTOR_AUTHENTICATION", { details: { QRCodeOrigin: origin } });
const look = () => {
  const { switchView, key } = twoFactor;
  return [switchView.value ? "on" : "off", key.secretState, key.secret];
};

beforeEach(() => {
  backend = new FakeBackend();
  player = new Player();
  twoFactor = new TwoFactorController(backend, "this phone", player);
  twoFactor.start();
  account(false);
});

afterEach(() => twoFactor.dispose());

test("the first code switches it on, and then the key is gone", () => {
  flip();
  expect(backend.takeSent()).toEqual([
    { command: "enable_two_factor_authentication", rid: "ENABLE_TWO_FACTOR_AUTHENTICATION" },
  ]);
  answerKey("otpauth://totp/Rivolo:ann?secret=GEZDGNBV&issuer=Rivolo");
  // The profile still says off, but the loaded key marks a change in progress, so the switch stays
  // on.
  account(false);
  expect(look()).toEqual(["on", "loaded", "GEZDGNBV"]);

  backend.takeSent();
  twoFactor.setCode("123456");
  twoFactor.applyCode();
  twoFactor.applyCode();
  expect(backend.takeSent()).toHaveLength(1);
  backend.refuse("APPLY_TWO_FACTOR_AUTHENTICATION_CODE");
  expect([...look(), twoFactor.code]).toEqual(["on", "loaded", "GEZDGNBV", ""]);
  twoFactor.applyCode();
  backend.answer("APPLY_TWO_FACTOR_AUTHENTICATION_CODE");
  twoFactor.leaveSwitch();
  expect(look()).toEqual(["on", undefined, ""]);
  // Once the profile has caught up, a later "off" counts as news. Before that, it was taken for a
  // stale profile and ignored.
  account(true);
  account(false);
  expect(look()).toEqual(["off", undefined, ""]);
});

test("if the answer to the first code is lost, the account tells that it's on", () => {
  account(true);
  flip();
  twoFactor.disable("secret");
  backend.answer("DISABLE_TWO_FACTOR_AUTHENTICATION");
  flip();
  answerKey("otpauth://totp/a?secret=GEZDGNBV");
  // It still tells what was before.
  account(true);
  expect(look()).toEqual(["on", "loaded", "GEZDGNBV"]);
  account(false);
  twoFactor.setCode("123456");
  twoFactor.applyCode();
  // The change from off to on while a code is pending proves that it was accepted. The key is
  // cleared and the request dropped, so no alert about it can follow, however long the wait.
  account(true);
  vi.advanceTimersByTime(60_000);
  expect([...look(), twoFactor.formState]).toEqual(["on", undefined, "", "initial"]);
  expect(alertQueue.alerts).toEqual([]);
});

test.each([
  ["before", () => account(true), () => {}],
  ["after", () => {}, () => account(true)],
])("who reads that it's on %s the key is there can still copy the key", (_, before, after) => {
  account(true);
  flip();
  twoFactor.disable("secret");
  backend.answer("DISABLE_TWO_FACTOR_AUTHENTICATION");
  account(false);
  // A leftover from before: the next flip has to empty the code, as the check of "" below shows.
  twoFactor.setCode("12");
  flip();
  before();
  answerKey("otpauth://totp/a?secret=GEZDGNBV");
  after();
  expect([...look(), twoFactor.code]).toEqual(["on", "loaded", "GEZDGNBV", ""]);
  twoFactor.setCode("123456");
  twoFactor.applyCode();
  backend.refuse("APPLY_TWO_FACTOR_AUTHENTICATION_CODE");
  // The profile was already on before this code was sent, so it proves nothing about the code, and
  // the key has to stay.
  account(true);
  expect(look()).toEqual(["on", "loaded", "GEZDGNBV"]);
});

test("who loses the line with the first code keeps the key: it may be needed to log in", () => {
  flip();
  answerKey("otpauth://totp/a?secret=GEZDGNBV");
  twoFactor.applyCode();
  backend.reconnect();
  expect(look()).toEqual(["on", "loaded", "GEZDGNBV"]);
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual([
    "USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.NO_ANSWER",
  ]);
  account(true);
  expect(look()).toEqual(["on", undefined, ""]);
});

test.each([
  ["refused", () => backend.refuse("ENABLE_TWO_FACTOR_AUTHENTICATION"), ["off", undefined, ""], 1],
  ["lost", () => backend.reconnect(), ["off", undefined, ""], 1],
  ["answered without a key", () => answerKey(), ["on", "error", ""], 0],
  ["of no use any more", () => twoFactor.leaveSwitch(), ["off", undefined, ""], 0],
  ["another player's", () => player.forget(), ["off", undefined, ""], 0],
])("a request for a key that is %s shows its result", (_what, end, shown, alerts) => {
  flip();
  end();
  expect([look(), alertQueue.alerts.length]).toEqual([shown, alerts]);
  // A late key must not revive a request that has ended. The row with "error" is left out, as its
  // request was answered.
  if (shown[1] === undefined) answerKey("otpauth://totp/a?secret=GEZDGNBV");
  expect(look()).toEqual(shown);
});

test("the password switches it off, and a wrong one doesn't", () => {
  account(true);
  flip();
  expect(twoFactor.switchView).toEqual({ enabled: false, value: true });
  backend.takeSent();
  twoFactor.disable("secret");
  expect(backend.takeSent()[0]?.params).toEqual({
    user_info: { password: "secret", is_two_factor_authentication_enabled: false },
  });
  backend.refuse("DISABLE_TWO_FACTOR_AUTHENTICATION", "1", "Wrong password");
  expect([twoFactor.switcherState, alertQueue.alerts[0]?.subtitle]).toEqual([
    "onDisabled",
    "Wrong password",
  ]);
  twoFactor.disable("better");
  backend.answer("DISABLE_TWO_FACTOR_AUTHENTICATION");
  // An outdated profile, which must not turn the switch back on.
  account(true);
  expect(look()[0]).toBe("off");
});
