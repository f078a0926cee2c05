/*
 * Connects the player's settings with the parts of the app that depend on them. The settings
 * controller is built eagerly, and the odds controller follows it, so a change of the odds format
 * reaches it through the rows. Predefined stakes follow the session in the same way. A change that
 * affects everything goes through one reload function instead.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { CustomCssService } from "@/core/content/CustomCssService";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { settingsRoutes } from "@/features/settings/routes";
import { PredefinedStakesController } from "@/features/settings/stakes/PredefinedStakesController";
import ar from "@/features/settings/texts/ar.json";
import de from "@/features/settings/texts/de.json";
import en from "@/features/settings/texts/en.json";
import { UserSettingsController } from "@/features/settings/UserSettingsController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The player's settings, such as language, odds format and predefined stakes. */
export const settings: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // Loads the CMS settings and the custom styles anew, then resets the socket's session. The two
    // loads are started but not awaited, so the reset does not depend on their outcome. The
    // services are looked up on each call, not during register.
    const reloadAll = () => {
      services.get(CmsSettingsService).load();
      services.get(CustomCssService).load();
      socket.resetSession();
    };
    services.registerLazy(
      UserSettingsController,
      () =>
        new UserSettingsController(
          services.get(Preferences),
          services.get(LanguageSystem),
          reloadAll,
        ),
    );
    // The second argument lets the controller initialise the socket again, and the arrow function
    // keeps the call bound to it.
    services.registerLazy(
      PermissibleOddsController,
      () => new PermissibleOddsController(socket, () => socket.init()),
    );
    services.registerLazy(
      PredefinedStakesController,
      () => new PredefinedStakesController(services.get(Preferences)),
    );
  },
  rows: [
    row({ type: UserSettingsController, when: "eager" }),
    row({
      type: PermissibleOddsController,
      when: "eager",
      follows: [UserSettingsController],
      // Hands the chosen format on, so that the odds controller needs no reference to the settings
      // controller.
      update: (odds, find) => odds.setOddsFormat(find(UserSettingsController).settings.oddsFormat),
    }),
    row({
      type: PredefinedStakesController,
      when: "lazy",
      follows: [UserSessionController],
      // What is passed is whether a player is expected, not a currency; the stakes controller
      // draws its own conclusion from that.
      update: (stakes, find) => stakes.followCurrency(find(UserSessionController).isPlayerExpected),
    }),
  ],
  routes: settingsRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
