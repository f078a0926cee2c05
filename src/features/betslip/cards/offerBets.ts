import { dudTypes } from "@/core/bets/dudTypes";
import type { DudType } from "@/core/config/couponTabs";
import type { BetslipSelection } from "../BetslipSelection";
import { countSystemCombinations } from "./countSystemCombinations";
import { type DudCard, noMatchOdds } from "./DudCard";
import { canCombine } from "./validateCardSelections";

/** A card before the player has entered anything. */
export interface BetOffer
  extends Pick<DudCard, "type" | "selections" | "minSize" | "maxSize" | "betCount" | "matchOdds"> {
  /** Identifies the bet across offers, so that its card keeps what the player has entered. */
  readonly key: string;
}

type Selections = readonly BetslipSelection[];

/**
 * The bets of these kinds that can be made of the selections. Suspended outcomes count as well, so that
 * no card disappears with what the player has entered.
 */
export function offerBets(
  types: readonly DudType[],
  selections: Selections,
  systemSize: number,
): readonly BetOffer[] {
  const count = selections.length;
  if (count === 0) return [];
  // On a tab with a single kind of bet, the card is always offered, and says why it can't be placed.
  const isCombinable = types.length === 1 || canCombine(selections);
  return types.flatMap((type): BetOffer | readonly BetOffer[] => {
    const { required, minSize = count, maxSize = 1 } = dudTypes[type];
    const combine = (min: number, max = min) => combineSizes(type, selections, min, max);
    switch (type) {
      case "single":
        return selections.map((selection) => ({
          ...combineSizes(type, [selection], 1, 1),
          key: `single ${selection.pickId}`,
        }));
      case "multiple":
        return { ...combine(count), key: type };
      case "system":
        return { ...combine(systemSize), key: type };
      case "chain":
      case "chainCollapsed":
        // A chain bets on one outcome after the other, with one stake for all.
        return type === "chain" || count > 1 ? { ...combine(1), key: type, betCount: 1 } : [];
      case "singleFold":
        return isCombinable && count >= minSize ? combine(count) : [];
      case "fold":
        return range(minSize, count - 1).map((size) => combine(size));
      default: {
        const isOffered = required ? isCombinable && count === required : count > minSize;
        return isOffered ? combine(minSize, maxSize) : [];
      }
    }
  });
}

const combineSizes = (
  type: DudType,
  selections: Selections,
  minSize: number,
  maxSize: number,
): BetOffer => ({
  key: `${type} ${minSize}`,
  type,
  selections,
  minSize,
  maxSize,
  betCount: countSystemCombinations(maxSize, minSize, selections.length),
  matchOdds: noMatchOdds,
});

const range = (first: number, last: number) =>
  Array.from({ length: Math.max(last - first + 1, 0) }, (_, index) => first + index);
