import { trackCasinoPlayReal } from "@/core/analytics/shellEvents";
import { hasCasino } from "@/core/config/hasCasino";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { needsGameVerification } from "@/core/session/needsGameVerification";
import { showUnavailableToast } from "./showUnavailableToast";

/** Belote and the lottery. */
const forVerifiedPlayers = ["10", "112000"];

/** Games that aren't part of the casino: those above, and the TV bets. */
const besideCasino = [...forVerifiedPlayers, "4002308"];

/** Opens a casino game as the site's editors link to it: for real money, after a login. */
export function openGameForMoney(gameId: string, place: string, title: string) {
  if (gameId.trim() === "") return showUnavailableToast();
  if (forVerifiedPlayers.includes(gameId) && needsGameVerification()) {
    return askForGameVerification();
  }
  requireLogin(() => playForMoney(gameId, place, title), place);
}

/**
 * Whether a linked game belongs to the casino. `isTvGame`: the link names it as a game of `TvGamesPage`.
 */
export const isLinkedToCasino = (gameId: string, isTvGame = false): boolean =>
  !isTvGame && !besideCasino.includes(gameId);

/**
 * Call it only for players who are logged in. If a remote flag has switched the casino off for them,
 * they're told that the game isn't available.
 */
export function playForMoney(gameId: string, place: string, title: string, isTvGame = false) {
  const isOfCasino = isLinkedToCasino(gameId, isTvGame);
  if (isOfCasino && !hasCasino()) return showUnavailableToast();
  // Links don't name category and provider.
  trackCasinoPlayReal({ category: "", gameId, place, provider: "" });
  openCasinoGame({ gameId, title, mode: "real", isOfCasino });
}

/** Tells players that this game needs a verified identity, and offers the documents page. */
const askForGameVerification = () =>
  showAlert(translate("GAMES.VERIFY_ERROR.TITLE"), {
    subtitle: translate("GAMES.VERIFY_ERROR.SUBTITLE"),
    style: "destructive",
    primaryAction: {
      label: translate("GAMES.VERIFY_BUTTON"),
      style: "constructive",
      onPressed: () => openPage("DocumentsPage"),
    },
    lastAction: { label: translate("GAMES.CANCEL_BUTTON"), style: "cancel" },
  });
