/*
 * Builds one sentence from the parts of a game that are known. Each part may be an empty string,
 * and empty ones are dropped before joining, so no stray separators remain.
 */
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import type { GameFields } from "@/core/sport/GameModel";
import { gameTimeText } from "./gameTimeText";
import { isGameNotStarted } from "./isGameNotStarted";
import { canSeeScore, teamScore } from "./teamScore";
import { textBeyondScore } from "./textBeyondScore";

/** The text for screen readers: teams, score, and the start time or current period. */
export function gameLabel(game: GameFields): string {
  const teams = [game.team1Name, game.team2Name].filter(Boolean).join(" – ");
  // A score of "0" is a non-empty string and survives the filter.
  const scores = [teamScore(game, 1), teamScore(game, 2)].filter(Boolean).join(" : ");
  const known = canSeeScore(game) ? [scores, textBeyondScore(game)] : [];
  return [teams, ...known, describeTime(game)].filter(Boolean).join(", ");
}

function describeTime(game: GameFields): string {
  const { startTs, sport, info } = game;
  if (isGameNotStarted(game)) {
    return `${formatEpochSeconds(startTs, "dayMonthFullText")}, ${formatEpochSeconds(startTs, "time")}`;
  }
  const period = gameTimeText(sport.id, info.currentGameState);
  // A minute without a period is left out: "2nd half" and "67" give "2nd half 67'", but "67" alone
  // gives nothing.
  return period && info.currentGameTime ? `${period} ${info.currentGameTime}'` : period;
}
