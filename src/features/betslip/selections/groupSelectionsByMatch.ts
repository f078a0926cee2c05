import { groupBy } from "@/core/sport/groupBy";
import type { BetslipSelection } from "../BetslipSelection";

/**
 * Selections that can't be combined without the bet builder, by game id: some have no `expressId`, or
 * two have the same.
 */
export function groupSelectionsByMatch(
  selections: readonly BetslipSelection[],
): ReadonlyMap<number, readonly BetslipSelection[]> {
  const real = selections.filter(({ eventType }) => eventType !== "fake");
  const groups = groupBy(real, ({ gameId }) => gameId);
  return new Map([...groups].filter(([, group]) => group.length > 1 && !combine(group)));
}

function combine(selections: readonly BetslipSelection[]): boolean {
  const expressIds = selections.map(({ expressId }) => expressId);
  return !expressIds.includes(undefined) && new Set(expressIds).size === selections.length;
}
