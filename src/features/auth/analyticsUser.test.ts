import { expect, test, vi } from "vitest";
import { analyticsUserId } from "@/core/analytics/analyticsUser";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { UserSessionController } from "./UserSessionController";

test("events are a player's own from the arrival of their profile to the logout", async () => {
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  session.start();
  await vi.advanceTimersByTimeAsync(0);

  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { auth_token: "token", user_id: 7 });
  expect(analyticsUserId()).toBe("");
  backend.answer("GETUSERINFO", { subid: "1", data: { profile: { 7: { id: 7 } } } });
  expect(analyticsUserId()).toBe("7");
  session.logout();
  backend.answer("LOGOUT");
  expect(analyticsUserId()).toBe("");
  session.dispose();
});
