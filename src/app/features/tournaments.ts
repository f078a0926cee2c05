/*
 * Registers a controller for tournaments and one for an open tournament, which is given the first.
 * Both read through a tournament repository made from the CMS client and the casino catalogue.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { OpenTournamentController } from "@/features/casino/tournaments/OpenTournamentController";
import { TournamentRepository } from "@/features/casino/tournaments/TournamentRepository";
import { TournamentsController } from "@/features/casino/tournaments/TournamentsController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

export const tournaments: Feature = {
  register(services) {
    // Makes a new repository on each call, so the two controllers never share one.
    const repository = () =>
      new TournamentRepository(services.get(CmsClient), services.get(CasinoCatalog));
    services.registerLazy(
      TournamentsController,
      () =>
        new TournamentsController(
          services.get(CorvexSocket),
          services.get(UserSessionController),
          repository(),
        ),
    );
    services.registerFactory(OpenTournamentController, () => {
      // Inside this callback the name hides the exported feature and means the controller. It is
      // looked up in services, so the open tournament works with the registered one.
      const tournaments = services.get(TournamentsController);
      return new OpenTournamentController(services.get(CorvexSocket), repository(), tournaments);
    });
  },
  rows: [row({ type: TournamentsController, when: "lazy" })],
};
