import { Decimal } from "decimal.js";
import { siteConfig } from "@/core/config/siteConfig";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import type { DudCard } from "./DudCard";
import {
  type CombinationSums,
  type Ratio,
  ratioOf,
  readSum,
  sumCombinations,
} from "./sumCombinations";
import { isSwitchOn } from "./switchers";
import { totalOdds } from "./totalOdds";

/** The total return of all combinations with one unit staked on each, stakes included. */
export interface CombinationReturns {
  /** If all outcomes win. */
  readonly win: Decimal;
  /** The return of the second unit, which each-way bets stake on a place. */
  readonly place: Decimal;
}

const one = new Decimal(1);
const nothing = new Decimal(0);

/** Returns `undefined` while an outcome has no price. */
export function combinationReturns(card: DudCard): CombinationReturns | undefined {
  const { selections, minSize, maxSize } = card;
  if (!selections.every(selectionOdds)) return undefined;
  // If all outcomes are one combination, its price may not be their product: the player may have asked
  // for another, or the bet builder sets it.
  const win =
    minSize === selections.length
      ? totalOdds(card)
      : readSum(sumWins(selections), minSize, maxSize);
  return (
    win && {
      win,
      place: isSwitchOn(card, "eachWaySwitcher")
        ? readSum(sumPlaces(selections), minSize, maxSize)
        : nothing,
    }
  );
}

/** Memoised by list of selections: all full-cover bets of a slip share it. */
function sumOnce(readRatio: (price: Decimal, selection: BetslipSelection) => Ratio) {
  const known = new WeakMap<readonly BetslipSelection[], CombinationSums>();
  return (selections: readonly BetslipSelection[]): CombinationSums => {
    const sums =
      known.get(selections) ??
      sumCombinations(
        selections.map((selection) => readRatio(selectionOdds(selection) ?? nothing, selection)),
      );
    known.set(selections, sums);
    return sums;
  };
}

const sumWins = sumOnce((price) => ratioOf(price, one));

/** A place pays a share of the winning odds. */
const sumPlaces = sumOnce((price, selection) => {
  if (!selection.ewAllowed) return ratioOf(nothing, one);
  const share = eachWayDivisor(selection);
  return ratioOf(price.minus(1).plus(share), share);
});

function eachWayDivisor({ eachWayTerms }: BetslipSelection): Decimal {
  const partnerId = siteConfig().partner.id;
  const own = eachWayTerms?.manualTerms?.find((terms) => terms.partnerId === partnerId);
  return new Decimal(own?.factor || eachWayTerms?.factor || 1);
}
