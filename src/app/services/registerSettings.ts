/*
 * Registers the player's settings and the odds that depend on them. The two controllers don't know
 * each other: the rows link them. Both get callbacks into the socket, one to reset the session and
 * one to initialise the connection.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** What the player has chosen. */
export function registerSettings(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  services.registerLazy(
    UserSettingsController,
    () => new UserSettingsController(services.get(Preferences), () => socket.resetSession()),
  );
  services.registerLazy(
    PermissibleOddsController,
    () => new PermissibleOddsController(socket, () => socket.init()),
  );
}

export const settingsRows: readonly RootRow[] = [
  row({ type: UserSettingsController, when: "eager" }),
  row({
    type: PermissibleOddsController,
    when: "eager",
    follows: [UserSettingsController],
    // Carries the chosen odds format over to the odds controller. Without `follows` and this
    // update, nothing here would connect the two.
    update: (odds, find) => odds.setOddsFormat(find(UserSettingsController).settings.oddsFormat),
  }),
];
