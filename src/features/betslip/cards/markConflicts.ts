import { groupBy } from "@/core/sport/groupBy";
import type { BetslipSelection } from "../BetslipSelection";
import type { DudBuilderMatches } from "./dudBuilderGroups";

type Selections = readonly BetslipSelection[];

// Memoised: the same selection gives the same copy, since cards compare selections by identity.
const marked = new WeakMap<BetslipSelection, BetslipSelection>();

export function withConflict(selection: BetslipSelection): BetslipSelection {
  const known = marked.get(selection);
  if (known) return known;
  const copy = { ...selection, hasConflict: true };
  marked.set(selection, copy);
  return copy;
}

/**
 * Marks outcomes of one game that don't combine. Two do if both have an express id and these differ, or
 * if the bet builder has a price for them together.
 */
export function markConflicts(selections: Selections, matches?: DudBuilderMatches): Selections {
  // Before an outcome has loaded, we can't know what it combines with.
  const known = selections.filter(({ eventType, isLoaded }) => eventType !== "fake" && isLoaded);
  const games = groupBy(known, ({ gameId }) => gameId);
  return selections.map((selection) => {
    const game = games.get(selection.gameId) ?? [];
    const built = matches?.get(selection.gameId)?.eventIds ?? [];
    const hasConflict =
      game.includes(selection) &&
      game.some((other) => other !== selection && !combine(selection, other, built));
    return hasConflict ? withConflict(selection) : selection;
  });
}

function combine(one: BetslipSelection, other: BetslipSelection, built: readonly number[]) {
  const isBuilt = [one, other].map(({ eventId }) => built.includes(eventId));
  if (isBuilt.includes(true)) return !isBuilt.includes(false);
  return (
    one.expressId !== undefined &&
    other.expressId !== undefined &&
    one.expressId !== other.expressId
  );
}
