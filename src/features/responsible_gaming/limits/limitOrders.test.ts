/*
 * Puts each order that sets a limit through `protectionTest`, and compares what the controller
 * shows with what the sandbox's world holds. `orders` builds a controller for each command and
 * hands out its limits along with a `tap` that sends the order. The controller is started and its
 * limits are watched before the first tap, so there is a shown value to compare from the outset.
 */
import { Decimal } from "decimal.js";
import { test } from "vitest";
import type { Backend } from "@/core/backend/Backend";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { protectionTest } from "~tests/protectionTest";
import type { WorldConnection } from "../../../../sandbox/WorldConnection";
import { BalanceLimitController } from "./BalanceLimitController";
import { DepositLimitController } from "./DepositLimitController";
import { DudLimitsController } from "./DudLimitsController";
import { LossLimitController } from "./LossLimitController";
import type { OwnLimits } from "./OwnLimits";

/**
 * Empty texts mean no limit, so 50 is the only amount that can turn up in the answers.
 */
const fifty = { single: "", daily: "50", weekly: "", monthly: "" };

interface Order {
  readonly controller: ChangeNotifier & { start(): void };
  readonly limits: OwnLimits<unknown>;
  readonly tap: () => void;
}

/** Each order sets a limit of 50. */
const orders: Readonly<Record<string, (...app: [Backend, UserSessionController]) => Order>> = {
  set_user_limits(...app) {
    const controller = new DepositLimitController(...app);
    // The spread takes over `limits`, which has to be an own property of the controller: a getter
    // on its class would not be copied.
    return { controller, ...controller, tap: () => controller.setDepositLimits(fifty) };
  },
  set_client_deposit_limit_v2(...app) {
    const controller = new DepositLimitController(...app);
    return { controller, ...controller, tap: () => controller.setDepositLimitsV2(fifty) };
  },
  set_client_casino_dud_limit(...app) {
    const controller = new DudLimitsController(...app);
    // Limits on bets are kept by product, so the casino's are picked by hand instead of being
    // spread.
    const limits = controller.limits.casino;
    return { controller, limits, tap: () => controller.setDudLimits("casino", fifty) };
  },
  set_sport_loss_limit(...app) {
    const controller = new LossLimitController(...app);
    return { controller, ...controller, tap: () => controller.setLossLimits(fifty) };
  },
  set_balance_limit(...app) {
    const controller = new BalanceLimitController(...app);
    const tap = () => controller.setLimit(new Decimal(50));
    return { controller, ...controller, tap };
  },
};

// The second name is the command that reads the limit back. Both deposit orders change the same
// limits and so share one.
test.each([
  ["set_user_limits", "user_limits"],
  ["set_client_deposit_limit_v2", "user_limits"],
  ["set_client_casino_dud_limit", "get_client_casino_dud_limit"],
  ["set_sport_loss_limit", "get_sport_loss_limit"],
  ["set_balance_limit", "get_client_balance_limit"],
])("%s: whatever goes wrong, the limits that are shown are those in force", (command, question) =>
  protectionTest({
    command,
    start(backend, session) {
      const { controller, limits, tap } = orders[command]!(backend, session);
      controller.start();
      limits.watch();
      return {
        tap,
        // A `Decimal` turns into a JSON text, hence the quotes around 50. Without the fallback,
        // `JSON.stringify` would return undefined before the first value arrives, and `includes`
        // would throw.
        isToldInForce: () => JSON.stringify(limits.value ?? "").includes('"50"'),
        dispose: () => controller.dispose(),
      };
    },
    isInForce(world) {
      // The command handlers get only the player from this connection; one that needs more of it
      // would find undefined.
      const connection = { player: world.players.get("demo") } as WorldConnection;
      // This asks the world directly, past the controller, so a wrong state in the app can't
      // colour the answer. The amount is a plain number here, without quotes.
      return JSON.stringify(world.commands.get(question)?.({}, connection)).includes(":50");
    },
  }),
);
