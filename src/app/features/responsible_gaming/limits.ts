import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { DepositLimitController } from "@/features/responsible_gaming/limits/DepositLimitController";
import { DudLimitsController } from "@/features/responsible_gaming/limits/DudLimitsController";
import { LossLimitController } from "@/features/responsible_gaming/limits/LossLimitController";
import ar from "@/features/responsible_gaming/limits/texts/ar.json";
import de from "@/features/responsible_gaming/limits/texts/de.json";
import en from "@/features/responsible_gaming/limits/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Limits of what players pay in, bet and lose. */
export const limits: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    const player = () => services.get(UserSessionController);
    services.registerLazy(
      DepositLimitController,
      () => new DepositLimitController(socket, player(), preferences),
    );
    services.registerLazy(
      DudLimitsController,
      () => new DudLimitsController(socket, player(), preferences),
    );
    services.registerLazy(
      LossLimitController,
      () => new LossLimitController(socket, player(), preferences),
    );
  },
  rows: [
    row({ type: DepositLimitController, when: "lazy" }),
    row({ type: DudLimitsController, when: "lazy" }),
    row({ type: LossLimitController, when: "lazy" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
