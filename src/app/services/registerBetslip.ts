/*
 * Registers the slip and the special offer controller on one shared socket, and ties the slip to
 * the controllers whose state it depends on. The socket is looked up at once, so it must be
 * registered before.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { SuperDudOfferController } from "@/features/betslip/placement/SuperDudOfferController";
import { BonusesController } from "@/features/rewards/BonusesController";
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

/** The slip, from picked prices to accepted bets. */
export function registerBetslip(services: ServiceLocator) {
  const socket = services.get(CorvexSocket);
  services.registerLazy(BetslipController, () => new BetslipController(socket));
  services.registerLazy(SuperDudOfferController, () => new SuperDudOfferController(socket));
}

export const betslipRows: readonly RootRow[] = [
  row({
    type: BetslipController,
    when: "lazy",
    follows: [
      UserSessionController,
      UserSettingsController,
      BonusesController,
      BoostedSelectionsController,
      PermissibleOddsController,
    ],
    // Looks up exactly the five types listed in `follows`. Keep the two lists in step when a
    // source is added or removed.
    update: (betslip, find) => {
      betslip.refreshFromUser(find(UserSessionController), find(UserSettingsController));
      // The odds go to the part that deals with acceptance, and the bonuses and boosted selections
      // to the part that deals with money, so each part knows only its own sources.
      betslip.placement.accepted.followOdds(find(PermissibleOddsController));
      betslip.money.followBonuses(find(BonusesController), find(BoostedSelectionsController));
    },
  }),
  row({ type: SuperDudOfferController, when: "eager" }),
];
