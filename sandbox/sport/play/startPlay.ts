import type { Random } from "../../Random";
import type { Play } from "./Play";
import { type SetRules, SetsPlay } from "./SetsPlay";
import { TennisPlay } from "./TennisPlay";
import { TimedPlay, type TimedRules } from "./TimedPlay";

/** The home advantage, as a difference in strength. */
const homeAdvantage = 0.2;

/** `lead` is how much stronger home is. */
export function startPlay(rules: TimedRules | SetRules, lead: number, random: Random): Play {
  const gain = (lead + homeAdvantage) * rules.sway;
  if ("minutes" in rules) {
    return new TimedPlay(rules, { home: Math.exp(gain / 2), away: Math.exp(-gain / 2) }, random);
  }
  return new (rules.isTennis ? TennisPlay : SetsPlay)(rules, 0.5 + gain, random);
}
