import { openPage } from "./openPage";
import type { CasinoGameLaunch } from "./pages";

/** The one way to a casino game. Guests play for fun alone: who offers them more asks for the login first. */
export const openCasinoGame = (game: CasinoGameLaunch) => openPage("CasinoGamePage", game);
