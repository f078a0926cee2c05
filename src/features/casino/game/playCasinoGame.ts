/*
 * Starts a game from the catalogue, for money or for fun. Both ways record an analytics event and
 * then hand a `CasinoGameLaunch` to `openCasinoGame`. Real money has two hurdles before that: a
 * verification, which ends the attempt with an alert, and a login.
 */
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { trackCasinoPlayReal } from "@/core/analytics/shellEvents";
import { type CasinoGame, casinoCategoryOf, isOfCasino } from "@/core/content/CasinoGame";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import { openPage } from "@/core/navigation/openPage";
import type { CasinoGameLaunch } from "@/core/navigation/pages";
import { requireLogin } from "@/core/navigation/requireLogin";
import { currentUserId } from "@/core/session/currentUserId";
import { needsGameVerification } from "@/core/session/needsGameVerification";

/**
 * Opens a game for real money, after a login if needed. Returns false if the player has to verify their
 * identity first.
 */
export function playForReal(game: CasinoGame, place: string): boolean {
  // Asked before the login. What only a login brings to light is caught by `GameSession`, which
  // asks again.
  if (needsGameVerification()) {
    askForVerification();
    return false;
  }
  // Counting is part of the callback, so a player who gives up at the login isn't counted as
  // playing.
  requireLogin(() => {
    trackCasinoPlayReal(startOf(game, place));
    openCasinoGame(launchOf(game, "real"));
  }, place);
  // True says only that no verification was asked for. The login may still be open.
  return true;
}

/** Opens a game in demo mode, which needs no login. */
export function playForFun(game: CasinoGame, place: string) {
  const { category, provider } = startOf(game, place);
  logAnalyticsEvent("casino_play_demo", {
    casino_category: category,
    provider_id: provider,
    game_id: game.id,
    place,
    user_id: currentUserId(),
  });
  openCasinoGame(launchOf(game, "fun"));
}

/**
 * The launch gets `externalId`, while the events above use the catalogue's `id`. The cover takes
 * just the three fields it shows, not the whole game.
 */
function launchOf(game: CasinoGame, mode: CasinoGameLaunch["mode"]): CasinoGameLaunch {
  const { externalId, name, image, fallbackImage, providerTitle } = game;
  const cover = { image, fallbackImage, providerTitle };
  return { gameId: externalId, title: name, mode, cover, isOfCasino: isOfCasino(game) };
}

const startOf = (game: CasinoGame, place: string) => ({
  category: casinoCategoryOf(game),
  gameId: game.id,
  place,
  provider: game.providerTitle,
});

/**
 * Cancelling has no handler of its own, so the player stays where they were.
 */
const askForVerification = () =>
  showAlert(translate("CASINO.CASINO_GAME_ITEM.VERIFY_ERROR_TITLE"), {
    subtitle: translate("CASINO.CASINO_GAME_ITEM.VERIFY_ERROR_SUBTITLE"),
    primaryAction: {
      label: translate("CASINO.CASINO_GAME_ITEM.VERIFY_BUTTON"),
      style: "ok",
      onPressed: () => openPage("DocumentsPage"),
    },
    lastAction: {
      label: translate("CASINO.CASINO_GAME_ITEM.CANCEL_BUTTON"),
      style: "cancel",
    },
  });
