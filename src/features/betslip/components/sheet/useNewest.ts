import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";

/**
 * The picked outcome with its price of this moment. What only names it isn't drawn anew for that:
 * compare it by `hasSameWords`.
 */
export function useNewest(selection: BetslipSelection): BetslipSelection {
  const { picks } = useController(BetslipController);
  const newest = useNotifier(picks, () => picks.find(selection.eventId));
  return newest && newest.pickId === selection.pickId ? newest : selection;
}

/**
 * Whether nothing but numbers that move has changed: those are objects, and so is what nobody reads. What
 * isn't in the slip has no newer numbers than those that it comes with.
 */
export const hasSameWords = (one: BetslipSelection, other: BetslipSelection): boolean =>
  one === other ||
  (other.pickId > 0 &&
    (Object.keys(other) as (keyof BetslipSelection)[]).every(
      (key) => typeof other[key] === "object" || one[key] === other[key],
    ));
