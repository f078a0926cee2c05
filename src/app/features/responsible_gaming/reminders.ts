/*
 * Sets up the popup controller that warns about limits. It combines the socket, the session, the
 * session limits from another feature and a function that shows the status dialog.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { showLimitsStatusDialog } from "@/features/responsible_gaming/reminders/components/showLimitsStatusDialog";
import { LimitsPopupController } from "@/features/responsible_gaming/reminders/LimitsPopupController";
import ar from "@/features/responsible_gaming/reminders/texts/ar.json";
import de from "@/features/responsible_gaming/reminders/texts/de.json";
import en from "@/features/responsible_gaming/reminders/texts/en.json";
import { SessionLimitController } from "@/features/responsible_gaming/session/SessionLimitController";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** What is left of the limits, and warnings before they are reached. */
export const reminders: Feature = {
  register(services) {
    // The eager row builds this controller early, and its builder asks for SessionLimitController,
    // which is thereby built too, although its own row is lazy. The limits property is read once,
    // at that moment, and what it holds then is handed over.
    services.registerLazy(
      LimitsPopupController,
      () =>
        new LimitsPopupController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
          services.get(SessionLimitController).limits,
          showLimitsStatusDialog,
        ),
    );
  },
  rows: [row({ type: LimitsPopupController, when: "eager" })],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
