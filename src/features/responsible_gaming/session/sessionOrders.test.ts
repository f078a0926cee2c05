/*
 * Compares what the player is told with what the sandbox's world really holds, for three orders
 * that change time settings. Each test gives protectionTest the name of the command, a way to
 * start a controller and send the order, and a check of the world. The two sides are read
 * independently: `isToldInForce` looks at the app's state and alerts, `isInForce` at the world.
 */
import { test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { protectionTest } from "~tests/protectionTest";
import type { World } from "../../../../sandbox/World";
import type { WorldConnection } from "../../../../sandbox/WorldConnection";
import { RealityCheckController } from "./RealityCheckController";
import { SessionDurationController } from "./SessionDurationController";
import { SessionLimitController } from "./SessionLimitController";

/**
 * Looks the player up on each call, so the check sees the fields as they are then.
 */
const profileOf = (world: World) => world.players.get("demo")!.profile.fields;

/**
 * Compares with the bare translation key, so it relies on titles being their keys in these tests.
 */
const isTold = (title: string) => alertQueue.alerts.some((alert) => alert.title === title);

test("whatever goes wrong, the time limits that are shown are those in force", () =>
  protectionTest({
    command: "set_session_duration_limit",
    // The controller is started and its limits are watched before the order can be tapped.
    start(backend, session) {
      const controller = new SessionLimitController(backend, session);
      controller.start();
      controller.limits.watch();
      return {
        tap: () => controller.setSessionLimits({ daily: 90, weekly: 0, monthly: 0 }),
        // Without a loaded value this is false: showing nothing promises nothing.
        isToldInForce: () => controller.limits.value?.daily === 90,
        dispose: () => controller.dispose(),
      };
    },
    // Asks the world's own handler for the limits, with a connection that carries just the player.
    isInForce(world) {
      const connection = { player: world.players.get("demo") } as WorldConnection;
      const answer = world.commands.get("get_session_duration_limit")?.({}, connection);
      return JSON.stringify(answer).includes('"DailyDuration":90');
    },
  }));

test("whatever goes wrong, players are reminded as their profile says, and told so", () =>
  protectionTest({
    command: "update_user_active_time",
    start(backend, session) {
      const reset = () => backend.resetSession();
      const controller = new RealityCheckController(backend, session, reset);
      return {
        tap: () => controller.setRealityCheckPeriod(1800),
        // Either sign is enough: the success dialog, or a profile that already has the new period.
        isToldInForce: () =>
          isTold("USER.USER_PAGE.REALITY_CHECK.SUCCESS_DIALOG.TITLE") ||
          session.profile.session.activeTimeInCasino === 1800,
        dispose: () => controller.dispose(),
      };
    },
    isInForce: (world) => profileOf(world).active_time_in_casino === 1800,
  }));

test("whatever goes wrong, the session is as long as the player was told", () =>
  protectionTest({
    command: "set_session_duration",
    start(backend, session) {
      // The third argument would show the expiry dialog; here it shows nothing and returns a
      // disposer that does nothing.
      const controller = new SessionDurationController(backend, session, () => () => undefined);
      controller.start();
      return {
        tap: () => controller.setSessionDuration(240),
        isToldInForce: () =>
          isTold("USER.USER_PAGE.SESSION_DURATION.SUCCESS_TITLE") ||
          session.profile.session.sessionDuration === 240,
        dispose: () => controller.dispose(),
      };
    },
    isInForce: (world) => profileOf(world).session_duration === 240,
  }));
