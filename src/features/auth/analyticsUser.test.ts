/*
 * Checks whose analytics events are whose, and which login events are logged, by running a session
 * controller over a fake backend and phone. A login takes two answers here: LOGIN accepts the
 * credentials, then GETUSERINFO brings the profile. The analytics id depends on the second.
 */
import { expect, test, vi } from "vitest";
import { analyticsUserId } from "@/core/analytics/analyticsUser";
import { connectOutsideServices, type EventParameters } from "@/core/platform/outsideServices";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { UserSessionController } from "./UserSessionController";

const login = { auth_token: "token", user_id: 7 };
const profile = { id: 7, balance: 10.5, bonus_balance: 2, frozen_balance: 1 };

async function start() {
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  session.start();
  // Lets promise callbacks already queued by session.start() run before a test logs in.
  await vi.advanceTimersByTimeAsync(0);
  return { backend, session };
}

test("events are a player's own from the arrival of their profile to the logout", async () => {
  const { backend, session } = await start();
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", login);
  // The LOGIN answer already carries user_id 7, but the id stays empty until the profile arrives.
  expect(analyticsUserId()).toBe("");
  backend.answer("GETUSERINFO", { subid: "1", data: { profile: { 7: profile } } });
  expect(analyticsUserId()).toBe("7");
  session.logout();
  backend.answer("LOGOUT");
  expect(analyticsUserId()).toBe("");
  session.dispose();
});

test("logs each refusal, and a login only once, however often it reconnects", async () => {
  const { backend, session } = await start();
  const logged: [string, EventParameters][] = [];
  const logEvent = (name: string, parameters: EventParameters) => logged.push([name, parameters]);
  connectOutsideServices({ analytics: { logEvent, setUser() {} } });

  session.loginWithCredentials("ann", "wrong");
  backend.refuse("LOGIN", "3122");
  session.loginWithCredentials("ann", "secret");
  // The first round answers the typed login, the second the restored one after the reconnect. The
  // profile thus arrives twice, yet one login event is expected.
  for (const rid of ["LOGIN", "RESTORE_LOGIN"]) {
    backend.answer(rid, login);
    backend.answer("GETUSERINFO", { subid: "1", data: { profile: { 7: profile } } });
    backend.reconnect();
  }
  // The bonus_money of 3 is bonus_balance 2 plus frozen_balance 1, as bonusTotal adds them when
  // frozen money isn't shown apart.
  expect(logged).toEqual([
    ["login_form_error", { error_text: expect.any(String), code: expect.any(Number) }],
    ["login", { user_id: "7", balance: 10.5, bonus_money: 3 }],
  ]);
  session.dispose();
});
