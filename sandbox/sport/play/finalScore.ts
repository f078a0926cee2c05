import { add, nil, type Play, type Scope, type Score } from "./Play";
import type { SetRules } from "./SetsPlay";
import type { TimedRules } from "./TimedPlay";

/** What bets on a part of a game are settled by; nothing if the game didn't get that far. */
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
