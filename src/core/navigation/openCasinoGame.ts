import { openPage } from "./openPage";
import type { CasinoGameLaunch } from "./pages";

/**
 * Opens every casino game. Guests can only play for fun: before offering them more, ask for the login.
 */
export const openCasinoGame = (game: CasinoGameLaunch) => openPage("CasinoGamePage", game);
