/*
 * Runs the socket, session and limit controllers together against a simulated `World` and a
 * `FakePhone`. The user logs in, sets a daily limit of 1, and the world is then advanced by
 * 60,000. After that the user id must be empty, and the alert queue must hold one alert that gives
 * the reason.
 */
import { expect, test, vi } from "vitest";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { NetworkLog } from "@/core/backend/NetworkLog";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { currentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { channelTo } from "~tests/channelTo";
import { FakePhone } from "~tests/FakePhone";
import { World } from "../../../../sandbox/World";
import { SessionLimitController } from "./SessionLimitController";

test("who has played for as long as they wanted is logged out, and hears why", async () => {
  const world = new World();
  const phone = new FakePhone();
  const socket = new CorvexSocket(channelTo(world), "uid", new NetworkLog());
  socket.init();
  const session = new UserSessionController(socket, phone.preferences, phone.secureStore);
  const limits = new SessionLimitController(socket, session);
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
  await pass(10);
  session.start();
  session.loginWithCredentials("demo", "demo");
  await pass(50);
  limits.setSessionLimits({ daily: 1, weekly: 0, monthly: 0 });
  await pass(50);
  // Drops whatever logging in and setting the limit may have queued, so the list compared below
  // holds just what follows.
  alertQueue.reset();
  world.advance(60_000);
  await pass(5000);
  expect(currentUserId()).toBe("");
  expect(alertQueue.alerts).toMatchObject([
    {
      title: "USER.USER_ALERTS.END_TIME_LIMIT.TITLE",
      subtitle: "CORVEX_ERRORS.LOGIN.SESSION_DURATION_LIMIT_EXCEEDED",
    },
  ]);
  // Users go before what they use: `limits` was built on the session and the socket, `session` on
  // the socket.
  for (const part of [limits, session, socket]) part.dispose();
  vi.runOnlyPendingTimers();
});
