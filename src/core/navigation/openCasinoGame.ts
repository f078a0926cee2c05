import { closeCoveredPage } from "./closePage";
import { openPage } from "./openPage";
import type { CasinoGameLaunch, CasinoGameLink } from "./pages";

/**
 * Opens a casino game. Guests can only play for fun: ask for the login before offering them more. A game
 * that is open already closes: one that spins by itself would go on below, and spend money unseen.
 */
export function openCasinoGame(game: CasinoGameLaunch | CasinoGameLink) {
  openPage("CasinoGamePage", game);
  closeCoveredPage("CasinoGamePage");
}
