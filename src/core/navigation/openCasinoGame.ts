import { openPage } from "./openPage";
import type { CasinoGameLaunch } from "./pages";

/**
 * Opens a casino game by its launch data. Guests can only play for fun: ask for the login before
 * offering them more.
 */
export const openCasinoGame = (game: CasinoGameLaunch) => openPage("CasinoGamePage", game);
