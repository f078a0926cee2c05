import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "../../BetslipController";
import type { BetslipSelection } from "../../BetslipSelection";

/**
 * The picked outcome with its current price. For components that show no prices, compare by
 * `isSameExceptPrices` instead, to avoid re-renders.
 */
export function useCurrentSelection(selection: BetslipSelection): BetslipSelection {
  const { picks } = useController(BetslipController);
  const newest = useNotifier(picks, () => picks.find(selection.eventId));
  return newest && newest.pickId === selection.pickId ? newest : selection;
}

/**
 * A comparison for `memo`: ignores everything that is an object, as prices are. Outcomes that aren't in
 * the slip (`pickId` 0) must be identical, since `useCurrentSelection` finds no newer price for them.
 */
export const isSameExceptPrices = (one: BetslipSelection, other: BetslipSelection): boolean =>
  one === other ||
  (other.pickId > 0 &&
    (Object.keys(other) as (keyof BetslipSelection)[]).every(
      (key) => typeof other[key] === "object" || one[key] === other[key],
    ));
