/*
 * Wires the betslip and its helpers into the app. Most of them share the main socket, and some get
 * other controllers from the locator on creation. Rows then keep them up to date: the betslip
 * follows the user, settings, odds, bonuses and bets, and the predefined multiples in turn follow
 * the betslip. So a change of the user can travel through the betslip to the multiples.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { DudBuilderController } from "@/features/betslip/builder/DudBuilderController";
import { RacingForecastController } from "@/features/betslip/builder/forecast/RacingForecastController";
import { forecastProviders } from "@/features/betslip/builder/forecast/racingForecast";
import { WebDudBuilderController } from "@/features/betslip/builder/provider/WebDudBuilderController";
import { PredefinedMultiplesController } from "@/features/betslip/multiples/PredefinedMultiplesController";
import { SuperDudOfferController } from "@/features/betslip/placement/SuperDudOfferController";
import { betslipRoutes } from "@/features/betslip/routes";
import ar from "@/features/betslip/texts/ar.json";
import de from "@/features/betslip/texts/de.json";
import en from "@/features/betslip/texts/en.json";
import { MyBetsController } from "@/features/my_bets/MyBetsController";
import { BonusesController } from "@/features/rewards/BonusesController";
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The betslip, from picked prices to accepted bets. */
export const betslip: Feature = {
  register(services) {
    // Looked up at once and shared by all the functions below, so the backend has to be registered
    // before.
    const socket = services.get(CorvexSocket);
    services.registerLazy(
      BetslipController,
      () => new BetslipController(socket, services.get(UserSessionController)),
    );
    // The builder works on the locator's betslip, and has no row of its own.
    services.registerFactory(
      DudBuilderController,
      () => new DudBuilderController(socket, services.get(BetslipController)),
    );
    services.registerLazy(WebDudBuilderController, () => new WebDudBuilderController(socket));
    // One class serves both kinds, so each gets its own name. For "tricast", the controller is
    // made with that kind and registered under forecastProviders.tricast, the name its row uses.
    // "as const" keeps the kinds as literal types, which the lookup by kind relies on.
    for (const kind of ["forecast", "tricast"] as const) {
      const create = () => new RacingForecastController(socket, kind);
      services.registerLazy(RacingForecastController, create, forecastProviders[kind]);
    }
    services.registerLazy(
      SuperDudOfferController,
      () =>
        new SuperDudOfferController(
          socket,
          services.get(UserSessionController),
          services.get(PermissibleOddsController),
        ),
    );
    // The betslip isn't passed here; its context arrives through the row's update.
    services.registerLazy(
      PredefinedMultiplesController,
      () => new PredefinedMultiplesController(socket),
    );
  },
  rows: [
    row({
      type: BetslipController,
      when: "lazy",
      follows: [
        UserSessionController,
        UserSettingsController,
        BonusesController,
        BoostedSelectionsController,
        PermissibleOddsController,
        MyBetsController,
      ],
      // Each controller that's looked up here is also listed in follows; keep the two in step when
      // adding one. Bonuses go to two parts of the betslip, money and placement, while the boosted
      // selections go to money alone.
      update: (betslip, find) => {
        betslip.refreshFromUser(find(UserSessionController), find(UserSettingsController));
        betslip.placement.accepted.followOdds(find(PermissibleOddsController));
        betslip.money.followBonuses(find(BonusesController), find(BoostedSelectionsController));
        betslip.placement.followBonuses(find(BonusesController));
        betslip.edited.followBets(find(MyBetsController));
      },
    }),
    row({ type: SuperDudOfferController, when: "eager" }),
    row({
      type: PredefinedMultiplesController,
      when: "lazy",
      follows: [BetslipController],
      // Hands over just the betslip's context, so the multiples don't depend on the rest of it.
      update: (multiples, find) => multiples.followContext(find(BetslipController).context),
    }),
    row({ type: WebDudBuilderController, when: "lazy" }),
    row({ type: RacingForecastController, name: forecastProviders.forecast, when: "lazy" }),
    row({ type: RacingForecastController, name: forecastProviders.tricast, when: "lazy" }),
  ],
  routes: betslipRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
