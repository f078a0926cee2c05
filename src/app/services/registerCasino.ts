/*
 * Registers the casino's controllers around a single game catalog and lists those that live as
 * long as the app. The catalog is built at once, so the CMS client must be registered before.
 * Highlights, products and tournaments have their own registration functions, which are called
 * from here, and their rows are joined to the ones below.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { ContentAudience } from "@/core/content/ContentAudience";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { TileSelection } from "@/features/casino/catalog/TileSelection";
import { CasinoGameFinder } from "@/features/casino/game/CasinoGameFinder";
import { CountdownController } from "@/features/casino/game/CountdownController";
import { LiveCasinoLobbyController } from "@/features/casino/lobby/LiveCasinoLobbyController";
import { SlotsLobbyController } from "@/features/casino/lobby/SlotsLobbyController";
import { CasinoProvidersController } from "@/features/casino/providers/CasinoProvidersController";
import { ProviderGamesController } from "@/features/casino/providers/ProviderGamesController";
import { CasinoSearchController } from "@/features/casino/search/CasinoSearchController";
import { PopularCasinoGames } from "@/features/casino/search/PopularCasinoGames";
import { type RootRow, row } from "../RootControllers";
import type { ServiceLocator } from "../ServiceLocator";
import { casinoHighlightRows, registerCasinoHighlights } from "./registerCasinoHighlights";
import { casinoProductRows, registerCasinoProducts } from "./registerCasinoProducts";
import { registerTournaments, tournamentRows } from "./registerTournaments";

/** Games, lobbies, jackpots and tournaments. */
export function registerCasino(services: ServiceLocator) {
  const catalog = new CasinoCatalog(services.get(CmsClient));
  // Registered as well as passed on directly, so that code outside this function, such as the
  // casino highlights, gets the same catalog.
  services.registerInstance(CasinoCatalog, catalog);
  // A function, so that the audience is looked up only when a lobby is made and may be registered
  // after the casino.
  const audience = () => services.get(ContentAudience);
  services.registerLazy(SlotsLobbyController, () => new SlotsLobbyController(catalog, audience()));
  services.registerLazy(
    LiveCasinoLobbyController,
    () => new LiveCasinoLobbyController(catalog, audience()),
  );
  // The types registered with `registerFactory` have no row below, unlike the lazy ones, as they
  // don't live as long as the app.
  services.registerFactory(CasinoGameFinder, () => new CasinoGameFinder(catalog));
  services.registerFactory(
    CountdownController,
    () => new CountdownController(services.get(CorvexSocket)),
  );
  // One class serves both lobbies. The lobby is the constructor's argument and also the name under
  // which the instance is found, so "slots" and "live" never share a controller.
  for (const lobby of ["slots", "live"] as const) {
    const create = () => new CasinoProvidersController(lobby, catalog);
    services.registerLazy(CasinoProvidersController, create, lobby);
  }
  services.registerFactory(ProviderGamesController, () => new ProviderGamesController(catalog));
  services.registerFactory(CasinoSearchController, () => new CasinoSearchController(catalog));
  services.registerFactory(PopularCasinoGames, () => new PopularCasinoGames(catalog));
  services.registerLazy(TileSelection, () => new TileSelection());
  registerCasinoHighlights(services);
  registerCasinoProducts(services);
  registerTournaments(services);
}

/**
 * The names "slots" and "live" must match those used in the loop above. A further lobby needs a
 * change in both places.
 */
export const casinoRows: readonly RootRow[] = [
  row({ type: SlotsLobbyController, when: "lazy" }),
  row({ type: LiveCasinoLobbyController, when: "lazy" }),
  row({ type: CasinoProvidersController, name: "slots", when: "lazy" }),
  row({ type: CasinoProvidersController, name: "live", when: "lazy" }),
  row({ type: TileSelection, when: "lazy" }),
  ...casinoHighlightRows,
  ...casinoProductRows,
  ...tournamentRows,
];
