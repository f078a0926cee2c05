import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BettingBlockController } from "@/features/responsible_gaming/schedule/BettingBlockController";
import ar from "@/features/responsible_gaming/schedule/texts/ar.json";
import de from "@/features/responsible_gaming/schedule/texts/de.json";
import en from "@/features/responsible_gaming/schedule/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** The hours of the week at which an account is open. */
export const schedule: Feature = {
  register(services) {
    services.registerLazy(
      BettingBlockController,
      () =>
        new BettingBlockController(services.get(CorvexSocket), services.get(UserSessionController)),
    );
  },
  // Eager: after the login, it reports the outcome of a block that was requested earlier, but never
  // confirmed.
  rows: [row({ type: BettingBlockController, when: "eager" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
