/*
 * Turns the state of a play into the JSON that describes its score: a line of text, the current
 * state and time, and a table with one entry per period.
 */
import type { JsonObject } from "../../src/core/backend/protocol";
import type { Play } from "./play/Play";

export function showScore(play: Play): JsonObject {
  const { score, periods, points } = play;
  const write = ({ home, away }: Play["score"]) => `${home}:${away}`;
  const total = write(score);
  // Periods of 1:0 and 1:1 give the text "2:1 (1:0) (1:1)", followed by the points if the play has
  // them.
  const parts = periods.map(write);
  // During the first period, its score equals the total, so only the total is shown.
  const text = parts.join() === total ? [total] : [total, ...parts.map((part) => `(${part})`)];
  const stats: { [name: string]: JsonObject } = {};
  // Keys count from 1: the first period becomes score_set1.
  for (const [index, { home, away }] of periods.entries()) {
    stats[`score_set${index + 1}`] = { team1_value: home, team2_value: away };
  }
  if (points) stats.passes = { team1_value: points.home, team2_value: points.away };
  return {
    text_info: [...text, ...(points ? [`${points.home}:${points.away}`] : [])].join(" "),
    info: {
      current_game_state: play.state,
      current_game_time: play.time,
      score1: String(score.home),
      score2: String(score.away),
    },
    stats,
  };
}
