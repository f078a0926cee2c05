import { trackCasinoPlayReal } from "@/core/analytics/shellEvents";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import { requireLogin } from "@/core/navigation/requireLogin";
import { needsGameVerification } from "@/core/session/needsGameVerification";
import { askForGameVerification } from "./askForGameVerification";
import { tellThatItIsGone } from "./tellThatItIsGone";

/** Belote and the lottery. */
const forVerifiedPlayers = ["10", "112000"];

/** Opens a casino game as the site's editors link to it: for real money, after a login. */
export function openGameForMoney(gameId: string, place: string, title: string) {
  if (gameId.trim() === "") return tellThatItIsGone();
  if (forVerifiedPlayers.includes(gameId) && needsGameVerification()) {
    return askForGameVerification();
  }
  requireLogin(() => playForMoney(gameId, place, title), place);
}

/** For players who have followed a link to it. */
export function playForMoney(gameId: string, place: string, title: string) {
  // Links know no more of it.
  trackCasinoPlayReal({ category: "", gameId, place, provider: "" });
  openCasinoGame({ gameId, title, mode: "real" });
}
