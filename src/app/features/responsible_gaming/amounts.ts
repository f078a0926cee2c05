/*
 * Makes three controllers for amounts and limits available and lists a lazy row for each. The
 * socket and the preferences are looked up once, while register runs, and shared; the session is
 * looked up when a controller is built.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BalanceLimitController } from "@/features/responsible_gaming/amounts/BalanceLimitController";
import { LimitsController } from "@/features/responsible_gaming/amounts/LimitsController";
import { NetDepositLimitController } from "@/features/responsible_gaming/amounts/NetDepositLimitController";
import ar from "@/features/responsible_gaming/amounts/texts/ar.json";
import de from "@/features/responsible_gaming/amounts/texts/de.json";
import en from "@/features/responsible_gaming/amounts/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** The balance, net deposits, and how limits came to be. */
export const amounts: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    // A function, so that register itself does not need the session controller to be registered
    // yet. The two lookups above do need their services by now.
    const player = () => services.get(UserSessionController);
    // The limits feature has a class of the same name in another folder, built without
    // preferences. The import path decides which of the two is registered, here and in the rows.
    services.registerLazy(
      BalanceLimitController,
      () => new BalanceLimitController(socket, player(), preferences),
    );
    services.registerLazy(
      NetDepositLimitController,
      () => new NetDepositLimitController(socket, player()),
    );
    services.registerLazy(LimitsController, () => new LimitsController(socket, player()));
  },
  rows: [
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
