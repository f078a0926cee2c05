/*
 * Registers the controllers behind the limits that players set for themselves, together with the
 * one for their history. They all take the same two things, the backend socket and the player's
 * session, and have a lazy row each. A new limit therefore needs both a registration in register
 * and an entry in the rows.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BalanceLimitController } from "@/features/responsible_gaming/limits/BalanceLimitController";
import { DepositLimitController } from "@/features/responsible_gaming/limits/DepositLimitController";
import { DudLimitsController } from "@/features/responsible_gaming/limits/DudLimitsController";
import { LimitsController } from "@/features/responsible_gaming/limits/LimitsController";
import { LossLimitController } from "@/features/responsible_gaming/limits/LossLimitController";
import { NetDepositLimitController } from "@/features/responsible_gaming/limits/NetDepositLimitController";
import ar from "@/features/responsible_gaming/limits/texts/ar.json";
import de from "@/features/responsible_gaming/limits/texts/de.json";
import en from "@/features/responsible_gaming/limits/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/**
 * The player's own limits on deposits, stakes, losses and the balance, and the history of their changes.
 */
export const limits: Feature = {
  register(services) {
    // Looked up at once, so the socket has to be registered before this feature's register runs.
    const socket = services.get(CorvexSocket);
    // Called inside each builder, which puts off the session lookup until a controller is made.
    const player = () => services.get(UserSessionController);
    services.registerLazy(
      DepositLimitController,
      () => new DepositLimitController(socket, player()),
    );
    services.registerLazy(DudLimitsController, () => new DudLimitsController(socket, player()));
    services.registerLazy(LossLimitController, () => new LossLimitController(socket, player()));
    // This class and the two below share their names with classes in the amounts folder. They are
    // different classes and so different keys; an import from the wrong folder would register, and
    // list in the rows, a controller that other code does not ask for.
    services.registerLazy(
      BalanceLimitController,
      () => new BalanceLimitController(socket, player()),
    );
    services.registerLazy(
      NetDepositLimitController,
      () => new NetDepositLimitController(socket, player()),
    );
    services.registerLazy(LimitsController, () => new LimitsController(socket, player()));
  },
  rows: [
    row({ type: DepositLimitController, when: "lazy" }),
    row({ type: DudLimitsController, when: "lazy" }),
    row({ type: LossLimitController, when: "lazy" }),
    row({ type: BalanceLimitController, when: "lazy" }),
    row({ type: NetDepositLimitController, when: "lazy" }),
    row({ type: LimitsController, when: "lazy" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
