import { add, nil, type Play, type Scope, type Score } from "./Play";
import type { SetRules } from "./SetsPlay";
import type { TimedRules } from "./TimedPlay";

/**
 * The score by which bets on a part of the game are settled; `undefined` if the game never reached it.
 */
export function finalScore(
  { isOver, score, periods }: Play,
  scope: Scope,
  rules: TimedRules | SetRules,
): Score | undefined {
  if (!isOver) return undefined;
  if (scope === "game") return score;
  if (typeof scope === "number") return periods[scope - 1];
  const counted = scope === "regular" && "minutes" in rules ? rules.periods : periods.length;
  return periods.slice(0, counted).reduce(add, nil);
}
