/*
 * Routes links to games by their query. A game named there opens at once for fun, or through a
 * login for real money. If none is named, the TV games page opens instead, at a category taken
 * from the path.
 */
import { navigationValues } from "@/core/navigation/navigationValues";
import { openCasinoGame } from "@/core/navigation/openCasinoGame";
import { openPage } from "@/core/navigation/openPage";
import { requireLogin } from "@/core/navigation/requireLogin";
import { linkPlace } from "./linkTargets";
import { isLinkedToCasino, playForMoney } from "./openGameForMoney";
import type { AppLink } from "./readAppLink";

/**
 * Opens a game with its mode, such as "77-fun". Without one, opens the TV games at the last category in
 * the path.
 */
export function openGamesLink({ query, segments }: AppLink) {
  const game = query.get("openGames");
  const isTvGame = segments.includes("tv-games");
  if (game) return openNamedGame(game, query.get("gameNames") ?? "", isTvGame);
  navigationValues.setValue("tvGamesIndex", { key: segments.at(-1) });
  openPage("TvGamesPage");
}

function openNamedGame(game: string, title: string, isTvGame: boolean) {
  // "77-fun" gives id "77" and mode "fun". A bare "77" has no mode, so nothing opens. Modes other
  // than "fun" count as real money.
  const [gameId, mode] = game.split("-");
  if (!gameId || mode === undefined) return;
  const isOfCasino = isLinkedToCasino(gameId, isTvGame);
  if (mode.toLowerCase() === "fun") openCasinoGame({ gameId, title, mode: "fun", isOfCasino });
  else requireLogin(() => playForMoney(gameId, linkPlace, title, isTvGame), linkPlace);
}
