/*
 * Registers what information pages and the clearing of browsing data need, and adds the routes and
 * texts of the web pages. The browsing data controller gets the platform's functions as one
 * object, so it doesn't have to import them itself.
 */
import * as browsingData from "@/core/platform/browsingData";
import { Preferences } from "@/core/platform/Preferences";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { ChatWidgetController } from "@/features/chat/ChatWidgetController";
import { InformationPageController } from "@/features/web/content/InformationPageController";
import { webRoutes } from "@/features/web/routes";
import ar from "@/features/web/texts/ar.json";
import de from "@/features/web/texts/de.json";
import en from "@/features/web/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Web pages of the partner and of third parties, and information pages from the CMS. */
export const web: Feature = {
  register(services) {
    // A factory without a row. The chat widget's controller is looked up anew each time an
    // information page controller is made.
    services.registerFactory(
      InformationPageController,
      () => new InformationPageController(services.get(ChatWidgetController)),
    );
    // Has an eager row because it is given the session to work with, not opened by a page.
    services.registerLazy(
      BrowsingDataController,
      () =>
        new BrowsingDataController(
          services.get(UserSessionController),
          services.get(Preferences),
          browsingData,
        ),
    );
  },
  rows: [row({ type: BrowsingDataController, when: "eager" })],
  routes: webRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
