/*
 * Contributes just routes and texts for the pages of a game, and registers no services of its own.
 */
import { gamePageRoutes } from "@/features/game_page/routes";
import ar from "@/features/game_page/texts/ar.json";
import de from "@/features/game_page/texts/de.json";
import en from "@/features/game_page/texts/en.json";
import type { Feature } from "./Feature";

/** The pages of one game. */
export const gamePage: Feature = {
  routes: gamePageRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};
