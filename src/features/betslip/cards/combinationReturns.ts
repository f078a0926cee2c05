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

/** What a unit staked on each combination pays, the unit included. */
export interface CombinationReturns {
  /** If all outcomes win. */
  readonly win: Decimal;
  /** What the second unit pays, which each way stakes on a place. */
  readonly place: Decimal;
}

const one = new Decimal(1);
const nothing = new Decimal(0);

/** Nothing while an outcome has no price. */
export function combinationReturns(card: DudCard): CombinationReturns | undefined {
  const { selections, minSize, maxSize } = card;
  if (!selections.every(selectionOdds)) return undefined;
  // Only one combination may have a price of its own, asked for or made by the bet builder.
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

/** All full-cover bets of a slip have the same selections: these are added up once for all of them. */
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

/** A placed runner pays a share of what it would have won. */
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
