import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The slip, from picked prices to accepted bets. */
export function registerBetslip(services: ServiceLocator) {
  services.registerLazy(BetslipController, () => new BetslipController(services.get(CorvexSocket)));
}

export const betslipRows: readonly RootRow[] = [
  row({
    type: BetslipController,
    when: "lazy",
    follows: [UserSessionController, UserSettingsController],
    update: (betslip, find) =>
      betslip.refreshFromUser(find(UserSessionController), find(UserSettingsController)),
  }),
];
