/*
 * Registers the controller of the tournaments and a factory for an opened one. Both get the socket
 * and a repository, and an opened tournament also gets the shared list controller from the
 * locator.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { OpenTournamentController } from "@/features/casino/tournaments/OpenTournamentController";
import { TournamentRepository } from "@/features/casino/tournaments/TournamentRepository";
import { TournamentsController } from "@/features/casino/tournaments/TournamentsController";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";

export function registerTournaments(services: ServiceLocator) {
  // A function and not an instance: each call builds a new repository, and the client and the
  // catalog are looked up only at that moment.
  const repository = () =>
    new TournamentRepository(services.get(CmsClient), services.get(CasinoCatalog));
  services.registerLazy(
    TournamentsController,
    () => new TournamentsController(services.get(CorvexSocket), repository()),
  );
  services.registerFactory(OpenTournamentController, () => {
    const tournaments = services.get(TournamentsController);
    return new OpenTournamentController(services.get(CorvexSocket), repository(), tournaments);
  });
}

export const tournamentRows: readonly RootRow[] = [
  row({ type: TournamentsController, when: "lazy" }),
];
