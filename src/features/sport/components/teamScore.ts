import { siteConfig } from "@/core/config/siteConfig";
import { currentUserId } from "@/core/session/currentUserId";
import type { GameFields } from "@/core/sport/GameModel";
import { isGameNotStarted } from "./isGameNotStarted";

/** Empty before the game: for cricket, the backend sends 0 then. */
export const teamScore = (game: GameFields, team: 1 | 2): string =>
  game.isLive || !isGameNotStarted(game) ? game[`score${team}`] : "";

/** Both scores, as "2 : 1". If there is only one competitor, their score alone. */
export function scorePair(game: GameFields, isHidden: boolean): string {
  const { team2Name, score1, score2 } = game;
  const [home, away] = isHidden ? ["-", "-"] : [score1 || "-", score2 || "-"];
  return team2Name === "" ? home : `${home} : ${away}`;
}

/** A game, or its entry in the results. */
export interface InCompetition {
  readonly competition: { readonly id: number };
}

/**
 * Whether only logged-in players may see the score, since some competitions sell the rights to theirs.
 */
export function isHiddenFromGuests({ competition }: InCompetition): boolean {
  const { enabled, competitions } = siteConfig().bettingOptions.hiddenScoreCompetitions;
  return enabled && competitions.includes(competition.id);
}

/** Whether the current player or guest may see the score. */
export const canSeeScore = (game: GameFields): boolean =>
  currentUserId() !== "" || !isHiddenFromGuests(game);
