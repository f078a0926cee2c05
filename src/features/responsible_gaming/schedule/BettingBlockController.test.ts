/*
 * Describes the saving of new access hours to `protectionTest`: how to start the controller, what
 * a tap does, how the player learns that the hours count, and whether the simulated backend has
 * them. It runs once for each end time, so the account is open in one case and closed in the
 * other.
 */
import { test } from "vitest";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { toastQueue } from "@/core/feedback/ToastQueue";
import { protectionTest } from "~tests/protectionTest";
import type { WorldConnection } from "../../../../sandbox/WorldConnection";
import { BettingBlockController } from "./BettingBlockController";
import { newDaySchedule } from "./SelfExclusionSchedule";

const week = [1, 2, 3, 4, 5, 6, 7];

/**
 * Either title counts as telling the player.
 */
const yes = ["CUSTOM_TOAST.SUCCESS.TITLE", "USER.USER_ALERTS.EXCLUDED.TITLE"];

test.each([
  ["open", "00:00:00"],
  ["closed", "00:01:00"],
])(
  "whatever goes wrong, new hours are told when they count, with the account %s by then",
  (_, end) =>
    protectionTest({
      command: "set_client_self_exclusion",
      start(backend, session) {
        const controller = new BettingBlockController(backend, session);
        controller.start();
        controller.schedules.watch();
        const times = { timeFrom: "00:00:00", timeTo: end };
        const schedules = week.map((day) => ({ ...newDaySchedule(day), ...times }));
        return {
          tap: () => controller.saveSchedules(schedules, "demo"),
          // The player is told by the loaded week itself, or by an alert or toast with one of the
          // expected titles.
          isToldInForce: () =>
            controller.schedules.value?.length === week.length ||
            [...alertQueue.alerts, ...toastQueue.toasts].some(({ title = "" }) =>
              yes.includes(title),
            ),
          dispose: () => controller.dispose(),
        };
      },
      isInForce(world) {
        const connection = { player: world.players.get("demo") } as WorldConnection;
        // Asks the simulated backend instead of the controller, so the result doesn't depend on
        // what the player sees.
        const answer = world.commands.get("get_client_self_exclusion_schedules")?.({}, connection);
        return JSON.stringify(answer).includes(end);
      },
      forbidden: [
        "ALERT_AUTO_LOGOUT.TITLE",
        "USER.USER_TOKEN_ERROR.TITLE",
        "PROTECTION_ORDER.WRONG_PASSWORD.TITLE",
      ],
    }),
);
