/*
 * Registers what keeps the player's starred games and teams, and declares the rows and texts that
 * go with it. One FavoritesController is built during registration and handed on to the games
 * controller, so both work on the same favourites. The teams controller does not use it and takes
 * the session instead.
 */
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { Preferences } from "@/core/platform/Preferences";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FavoriteGamesController } from "@/features/stars/FavoriteGamesController";
import { FavoritesController } from "@/features/stars/FavoritesController";
import { FavoriteTeamsController } from "@/features/stars/teams/FavoriteTeamsController";
import ar from "@/features/stars/texts/ar.json";
import de from "@/features/stars/texts/de.json";
import en from "@/features/stars/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** The games and teams that the player has starred. */
export const stars: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    // Built at once, not in a callback, so Preferences must already be registered when this
    // feature is.
    const favorites = new FavoritesController(services.get(Preferences));
    services.registerInstance(FavoritesController, favorites);
    services.registerLazy(
      FavoriteGamesController,
      () => new FavoriteGamesController(socket, favorites),
    );
    // The session is looked up inside the callback, so register itself doesn't need it.
    services.registerLazy(
      FavoriteTeamsController,
      () => new FavoriteTeamsController(socket, services.get(UserSessionController)),
    );
  },
  rows: [
    row({ type: FavoritesController, when: "lazy" }),
    row({ type: FavoriteGamesController, when: "lazy" }),
    row({ type: FavoriteTeamsController, when: "lazy" }),
  ],
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
