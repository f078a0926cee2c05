import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";

/** What was bet on: "Harbour City Kites". */
export const placedOutcome = ({ eventName, team1, team2 }: DudRecordSelection): string =>
  replaceTeamPlaceholders(eventName, team1, team2);

/** "Match result". */
export const placedMarket = ({ marketName, team1, team2 }: DudRecordSelection): string =>
  replaceTeamPlaceholders(marketName, team1, team2);

/** "Reds - Blues", or the name of a game without teams. */
export const placedGame = ({ team1, team2, gameName = "" }: DudRecordSelection): string =>
  [team1, team2].filter(Boolean).join(" - ") || gameName;

interface Score {
  /** The current score. */
  readonly live?: string;
  /** The result that settled the bet. */
  readonly result?: string;
}

export const isGameOver = ({ gameEndTime, isMatchFinished }: DudRecordSelection): boolean =>
  gameEndTime !== undefined || isMatchFinished === true;

/**
 * The score of a game that was bet on: the current one, the result that settled the bet, or both. When
 * the game is over, only the result is shown.
 */
export function placedScore(selection: DudRecordSelection): Score {
  const { score, matchInfo, gameStartDate, status } = selection;
  if (gameStartDate * 1000 > Date.now()) return {};
  const isOver = isGameOver(selection);
  const result = (isOver || status !== "notResulted") && score ? score : undefined;
  return { live: isOver && result ? undefined : matchInfo || undefined, result };
}
