import type { Decimal } from "decimal.js";
import type { BetslipSelection } from "../BetslipSelection";

/** Outcomes of one game that the bet builder combines, with their combined price. */
export interface DudBuilderMatch {
  /** `undefined` while it's loading: the last price was for other outcomes. */
  readonly odds?: Decimal;
  readonly eventIds: readonly number[];
}

/** By game id. */
export type DudBuilderMatches = ReadonlyMap<number, DudBuilderMatch>;

interface DudBuilderGroup {
  readonly odds?: Decimal;
  readonly legs: readonly BetslipSelection[];
}

/** The picked outcomes that have a combined price, by game id. */
export function dudBuilderGroups(
  selections: readonly BetslipSelection[],
  matches: DudBuilderMatches,
): ReadonlyMap<number, DudBuilderGroup> {
  const groups = [...matches].map(([gameId, { odds, eventIds }]) => {
    const legs = selections.filter(({ eventId }) => eventIds.includes(eventId));
    return [gameId, { odds, legs }] as const;
  });
  return new Map(groups.filter(([, { legs }]) => legs.length > 1));
}

/** The picked outcomes without a combined price. */
export function ordinarySelections(
  selections: readonly BetslipSelection[],
  matches: DudBuilderMatches,
): readonly BetslipSelection[] {
  if (matches.size === 0) return selections;
  const groups = [...dudBuilderGroups(selections, matches).values()];
  const built = new Set(groups.flatMap(({ legs }) => legs));
  return selections.filter((selection) => !built.has(selection));
}
