/*
 * Wires up the limits on a session's length and the reality checks. Four controllers share one
 * socket and look up the session when they are built. Only the duration controller has an eager
 * row, since it has to notice an expired session without a screen asking for it.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { showSessionExpiredDialog } from "@/features/responsible_gaming/session/components/showSessionExpiredDialog";
import { RealityCheckClock } from "@/features/responsible_gaming/session/RealityCheckClock";
import { RealityCheckController } from "@/features/responsible_gaming/session/RealityCheckController";
import { SessionDurationController } from "@/features/responsible_gaming/session/SessionDurationController";
import { SessionLimitController } from "@/features/responsible_gaming/session/SessionLimitController";
import ar from "@/features/responsible_gaming/session/texts/ar.json";
import de from "@/features/responsible_gaming/session/texts/de.json";
import en from "@/features/responsible_gaming/session/texts/en.json";
import { row } from "../../RootControllers";
import type { Feature } from "../Feature";

/** Limits on the session's length, and reality checks. */
export const session: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const player = () => services.get(UserSessionController);
    // The reminders feature reads the limits of this controller, so its registration must stay
    // even if no screen here uses it.
    services.registerLazy(
      SessionLimitController,
      () => new SessionLimitController(socket, player()),
    );
    // The dialog is passed in as a function, so the controller can show it without importing any
    // component.
    services.registerLazy(
      SessionDurationController,
      () => new SessionDurationController(socket, player(), showSessionExpiredDialog),
    );
    // The last argument lets the controller restart the backend session without holding on to how
    // that is done. The arrow function keeps resetSession bound to the socket.
    services.registerLazy(
      RealityCheckController,
      () => new RealityCheckController(socket, player(), () => socket.resetSession()),
    );
    // Preferences are needed by the clock alone, so they are looked up here and not at the top of
    // register.
    services.registerLazy(
      RealityCheckClock,
      () => new RealityCheckClock(socket, player(), services.get(Preferences)),
    );
  },
  rows: [
    row({ type: SessionLimitController, when: "lazy" }),
    row({ type: SessionDurationController, when: "eager" }),
    row({ type: RealityCheckController, when: "lazy" }),
    row({ type: RealityCheckClock, when: "lazy" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
