import { siteConfig } from "@/core/config/siteConfig";
import { currentUserId } from "@/core/session/currentUserId";
import type { GameFields } from "@/core/sport/GameModel";
import { isGameNotStarted } from "./isGameNotStarted";

/** Cricket counts from 0, but nobody has scored in a game that is yet to begin. */
export const teamScore = (game: GameFields, team: 1 | 2): string =>
  game.isLive || !isGameNotStarted(game) ? game[`score${team}`] : "";

/** Both scores side by side, as "2 : 1". A competitor alone has but one. */
export function scorePair(game: GameFields, isHidden: boolean): string {
  const { team2Name, score1, score2 } = game;
  const [home, away] = isHidden ? ["-", "-"] : [score1 || "-", score2 || "-"];
  return team2Name === "" ? home : `${home} : ${away}`;
}

/** Of a game, or of what the results tell of one. */
export interface InCompetition {
  readonly competition: { readonly id: number };
}

/** Some competitions sell their scores: the site may tell them to players only. */
export function isHiddenFromGuests({ competition }: InCompetition): boolean {
  const { enabled, competitions } = siteConfig().bettingOptions.hiddenScoreCompetitions;
  return enabled && competitions.includes(competition.id);
}

/** Whether whoever holds the phone right now may know the score. */
export const canSeeScore = (game: GameFields): boolean =>
  currentUserId() !== "" || !isHiddenFromGuests(game);
