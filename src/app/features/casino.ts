/*
 * Wires the casino into the app around one catalog, which is created here and passed to the
 * lobbies, finders, searches and provider lists. The lobbies, the provider lists and the tile
 * selection have lazy rows; the other controllers are registered as factories and have none.
 * Provider lists exist once for slots and once for the live casino, told apart by name.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { CmsClient } from "@/core/content/CmsClient";
import { ContentAudience } from "@/core/content/ContentAudience";
import { CasinoCatalog } from "@/features/casino/catalog/CasinoCatalog";
import { TileSelection } from "@/features/casino/catalog/TileSelection";
import { FavoriteCasinoGames } from "@/features/casino/favorites/FavoriteCasinoGames";
import { CasinoGameFinder } from "@/features/casino/game/CasinoGameFinder";
import { CountdownController } from "@/features/casino/game/CountdownController";
import { LiveCasinoLobbyController } from "@/features/casino/lobby/LiveCasinoLobbyController";
import { SlotsLobbyController } from "@/features/casino/lobby/SlotsLobbyController";
import { CasinoProvidersController } from "@/features/casino/providers/CasinoProvidersController";
import { ProviderGamesController } from "@/features/casino/providers/ProviderGamesController";
import { casinoRoutes } from "@/features/casino/routes";
import { CasinoSearchController } from "@/features/casino/search/CasinoSearchController";
import { PopularCasinoGames } from "@/features/casino/search/PopularCasinoGames";
import ar from "@/features/casino/texts/ar.json";
import de from "@/features/casino/texts/de.json";
import en from "@/features/casino/texts/en.json";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Games, lobbies, jackpots and tournaments. */
export const casino: Feature = {
  register(services) {
    // Created while registering, so CmsClient must already be in the locator. Everything below
    // that takes a catalog gets this same object, which is also what the locator returns for
    // CasinoCatalog.
    const catalog = new CasinoCatalog(services.get(CmsClient));
    services.registerInstance(CasinoCatalog, catalog);
    // A function, so that the audience is looked up when a lobby is created and not while
    // registering.
    const audience = () => services.get(ContentAudience);
    services.registerLazy(
      SlotsLobbyController,
      () => new SlotsLobbyController(catalog, audience()),
    );
    services.registerLazy(
      LiveCasinoLobbyController,
      () => new LiveCasinoLobbyController(catalog, audience()),
    );
    services.registerFactory(CasinoGameFinder, () => new CasinoGameFinder(catalog));
    // The countdown takes the backend socket and not the catalog, and looks it up on creation.
    services.registerFactory(
      CountdownController,
      () => new CountdownController(services.get(CorvexSocket)),
    );
    // The lobby's name has two uses: the controller gets it as an argument, and the locator as the
    // name of the registration. "live" therefore gives a controller for the live lobby, found
    // under "live". The two rows below must use the same names.
    for (const lobby of ["slots", "live"] as const) {
      const create = () => new CasinoProvidersController(lobby, catalog);
      services.registerLazy(CasinoProvidersController, create, lobby);
    }
    services.registerFactory(ProviderGamesController, () => new ProviderGamesController(catalog));
    services.registerFactory(CasinoSearchController, () => new CasinoSearchController(catalog));
    services.registerFactory(PopularCasinoGames, () => new PopularCasinoGames(catalog));
    // Joins the catalog with the player's favorites, which come from another feature and are
    // looked up on creation.
    services.registerFactory(
      FavoriteCasinoGames,
      () => new FavoriteCasinoGames(catalog, services.get(FavoritesController)),
    );
    // Needs no other service; its row makes it live as long as the app.
    services.registerLazy(TileSelection, () => new TileSelection());
  },
  rows: [
    row({ type: SlotsLobbyController, when: "lazy" }),
    row({ type: LiveCasinoLobbyController, when: "lazy" }),
    row({ type: CasinoProvidersController, name: "slots", when: "lazy" }),
    row({ type: CasinoProvidersController, name: "live", when: "lazy" }),
    row({ type: TileSelection, when: "lazy" }),
  ],
  routes: casinoRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
