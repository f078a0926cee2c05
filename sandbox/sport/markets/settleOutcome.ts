import type { Score } from "../play/Play";
import type { Outcome } from "./marketTypes";

/** "placed" counts as lost, except in an each-way bet. */
export type Verdict = "won" | "placed" | "lost" | "returned";

/** Settles an outcome by the score. Without a score the stake is returned. */
export function settleOutcome({ measure, from, to }: Outcome, score: Score | undefined): Verdict {
  if (!score) return "returned";
  const value = measure(score.home, score.away);
  if (value === from || value === to) return "returned";
  return value > from && value < to ? "won" : "lost";
}
