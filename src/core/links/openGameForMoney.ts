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

/** These and the studio's bets are no part of the casino. */
const besideCasino = [...forVerifiedPlayers, "4002308"];

/** Opens a casino game as the site's editors link to it: for real money, after a login. */
export function openGameForMoney(gameId: string, place: string, title: string) {
  if (gameId.trim() === "") return showUnavailableToast();
  if (forVerifiedPlayers.includes(gameId) && needsGameVerification()) {
    return askForGameVerification();
  }
  requireLogin(() => playForMoney(gameId, place, title), place);
}

/** Whether a game that a link names goes with the casino. `isTvGame`: the link says that it's one of `TvGamesPage`. */
export const isLinkedToCasino = (gameId: string, isTvGame = false): boolean =>
  !isTvGame && !besideCasino.includes(gameId);

/** For players who have followed a link to it. A remote flag may have switched the casino off for them. */
export function playForMoney(gameId: string, place: string, title: string, isTvGame = false) {
  const isOfCasino = isLinkedToCasino(gameId, isTvGame);
  if (isOfCasino && !hasCasino()) return showUnavailableToast();
  // Links know no more of it.
  trackCasinoPlayReal({ category: "", gameId, place, provider: "" });
  openCasinoGame({ gameId, title, mode: "real", isOfCasino });
}

/** Tells players that a game is closed to them until they have proved who they are, and leads there. */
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
