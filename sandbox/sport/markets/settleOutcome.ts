import type { Score } from "../play/Play";
import type { Outcome } from "./marketTypes";

/** "placed" in a race is lost, but for bets each way. */
export type Verdict = "won" | "placed" | "lost" | "returned";

/** How a bet on this outcome ends with this score. Without one, nobody has won or lost. */
export function settleOutcome({ measure, from, to }: Outcome, score: Score | undefined): Verdict {
  if (!score) return "returned";
  const value = measure(score.home, score.away);
  if (value === from || value === to) return "returned";
  return value > from && value < to ? "won" : "lost";
}
