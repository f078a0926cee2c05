import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";

/** What was bet on: "Harbour City Kites". */
export const placedOutcome = ({ eventName, team1, team2 }: DudRecordSelection): string =>
  replaceTeamPlaceholders(eventName, team1, team2);

/** "Match result". */
export const placedMarket = ({ marketName, team1, team2 }: DudRecordSelection): string =>
  replaceTeamPlaceholders(marketName, team1, team2);

/** "Reds - Blues", or what else the game is called. */
export const placedGame = ({ team1, team2, gameName = "" }: DudRecordSelection): string =>
  [team1, team2].filter(Boolean).join(" - ") || gameName;

interface Score {
  /** How the game stands. */
  readonly live?: string;
  /** How it ended for the bet. */
  readonly result?: string;
}

/** Nobody can follow it any more, or bet on it. */
export const isGameOver = ({ gameEndTime, isMatchFinished }: DudRecordSelection): boolean =>
  gameEndTime !== undefined || isMatchFinished === true;

/** What is known of a game by now. Once it's over, only the result counts. */
export function placedScore(selection: DudRecordSelection): Score {
  const { score, matchInfo, gameStartDate, status } = selection;
  if (gameStartDate * 1000 > Date.now()) return {};
  const isOver = isGameOver(selection);
  const result = (isOver || status !== "notResulted") && score ? score : undefined;
  return { live: isOver && result ? undefined : matchInfo || undefined, result };
}
