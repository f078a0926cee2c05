/*
 * Checks AlertSettingsController against a fake backend: what a save sends for each product, what
 * follows a refusal and a success, and that an expired login is looked into.
 */
import { expect, test, vi } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { readConsents } from "@/core/session/MarketingConsentFlags";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { AlertSettingsController } from "./AlertSettingsController";

// Each row has a product, the typed password, the name under which the email flag is sent, and the
// password expected in the request.
test.each([
  ["sport", " ", "subscribe_to_email", undefined],
  ["casino", "secret", "is_subscribe_to_casino_email", "secret"],
] as const)("%s: each way is saved under its own name", (product, password, name, sent) => {
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const settings = new AlertSettingsController(backend, player);
  settings.start();
  const flags = { ...readConsents({}, product), email: true };
  const onSaved = vi.fn();
  settings.save(flags, product, password, onSaved);
  const [request] = backend.takeSent();
  const info = request?.params?.user_info as Record<string, unknown>;
  // The five flags make five entries, and a password makes six. The single space of the first row
  // is trimmed to nothing, so no password is sent.
  expect([info[name], info.password, Object.keys(info).length]).toEqual([true, sent, sent ? 6 : 5]);

  backend.refuse("UPDATE_USER_SUBSCRIPTIONS", "1", "Wrong password.");
  expect([player.reloads, alertQueue.alerts[0]?.subtitle]).toEqual([0, "Wrong password."]);
  expect(onSaved).not.toHaveBeenCalled();
  // This works because the refusal has reset isSaving. Otherwise save would return at once.
  settings.save(flags, product, password, onSaved);
  backend.answer("UPDATE_USER_SUBSCRIPTIONS");
  expect(onSaved).toHaveBeenCalledOnce();
  expect([settings.isSaving, player.reloads]).toEqual([false, 1]);
  settings.dispose();
});

test("who saves with an expired login gets to a new one", () => {
  setCurrentUserId("7");
  const backend = new FakeBackend();
  const player = new FakePlayer();
  const settings = new AlertSettingsController(backend, player);
  settings.save(readConsents({}, "sport"), "sport", "", () => {});
  // This code reaches the controller as "invalid_token", the one value for which it calls
  // checkLogin.
  backend.refuse("UPDATE_USER_SUBSCRIPTIONS", "1002");
  expect(player.loginChecks).toBe(1);
  settings.dispose();
});
