/*
 * Registers the controller of the player's bets and the one for automatic cash-out, which builds
 * on it. The first also follows the user's settings: its row names the settings controller and
 * hands it over on updates. Routes and texts complete the feature.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AutoCashOutController } from "@/features/my_bets/cash_out/AutoCashOutController";
import { MyBetsController } from "@/features/my_bets/MyBetsController";
import { myBetsRoutes } from "@/features/my_bets/routes";
import ar from "@/features/my_bets/texts/ar.json";
import de from "@/features/my_bets/texts/de.json";
import en from "@/features/my_bets/texts/en.json";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The player's bets, and what can be done with them. */
export const myBets: Feature = {
  register(services) {
    // All three lookups happen when the controller is created, so register itself requires none of
    // these services.
    const create = () =>
      new MyBetsController(
        services.get(CorvexSocket),
        services.get(UserSessionController),
        services.get(CmsSettingsService),
      );
    services.registerLazy(MyBetsController, create);
    // Asks the services for MyBetsController instead of creating one, so creating the automatic
    // cash-out also calls for the bets' controller.
    services.registerLazy(
      AutoCashOutController,
      () => new AutoCashOutController(services.get(CorvexSocket), services.get(MyBetsController)),
    );
  },
  rows: [
    row({
      type: MyBetsController,
      // Announces bets that have won, whatever page is open.
      when: "eager",
      follows: [UserSettingsController],
      // The controller looked up here has to be listed in follows above. A further controller
      // needed by the update belongs in both places.
      update: (myBets, find) => myBets.followSettings(find(UserSettingsController)),
    }),
    row({ type: AutoCashOutController, when: "lazy" }),
  ],
  routes: myBetsRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
