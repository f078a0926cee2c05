import type { Decimal } from "decimal.js";
import { dudTypes } from "@/core/bets/dudTypes";
import type { SportBonusRule } from "@/features/rewards/SportBonusRule";
import { type DudCard, totalStake } from "../cards/DudCard";
import { isSwitchOn } from "../cards/switchers";
import { totalOdds } from "../cards/totalOdds";
import {
  type BonusTerms,
  chooseBonusRule,
  isCounted,
  minStakeOf,
  readCountedOdds,
} from "./bonusRules";
import { PreciseDecimal } from "./PreciseDecimal";

/** The bonus for bets with many outcomes. */
export interface AccumulatorBonus {
  readonly amount: Decimal;
  readonly percent: Decimal;
}

/** The rules for this kind of bet. Empty if the card can't get an accumulator bonus. */
export const findBonusRules = (card: DudCard, { rules }: BonusTerms): readonly SportBonusRule[] =>
  card.betCount !== 1 || card.predefinedMultiple || hasCardBonus(card)
    ? []
    : rules.filter(({ dudType }) => dudType === dudTypes[card.type].code);

/** Whether the card uses another bonus: a bet can have only one. */
export const hasCardBonus = (card: DudCard): boolean =>
  isSwitchOn(card, "freeDudSwitcher") ||
  isSwitchOn(card, "profitBoosterSwitcher") ||
  isSwitchOn(card, "bonusMoneySwitcher");

/** Values of `basis`. With these two, the bonus is a share of the payout; with others, of the profit. */
const ofPayout = 0;
const ofUntaxedPayout = 2;

/** Returns `undefined` if the card gets no accumulator bonus. */
export function computeAccumulatorBonus(
  card: DudCard,
  terms: BonusTerms,
  netStake: Decimal,
): AccumulatorBonus | undefined {
  if (card.predefinedMultiple && !hasCardBonus(card)) {
    const { bonusPercent, isBonusOnProfit } = card.predefinedMultiple;
    return addPercent(totalOdds(card), netStake, bonusPercent, isBonusOnProfit);
  }
  const rule = chooseBonusRule(findBonusRules(card, terms), readCountedOdds(card, terms));
  if (!rule || netStake.lt(minStakeOf(rule))) return undefined;
  // With each way, half the stake is on a place, which has other odds and gets no bonus.
  const ways = isSwitchOn(card, "eachWaySwitcher") ? 2 : 1;
  const stake = rule.basis === ofUntaxedPayout ? totalStake(card) : netStake.div(ways);
  const isOnProfit = rule.basis !== ofPayout && rule.basis !== ofUntaxedPayout;
  return addPercent(countedOdds(card, terms), stake, rule.amountPercent, isOnProfit);
}

/** The total price of the outcomes that count towards the bonus. */
function countedOdds(card: DudCard, terms: BonusTerms): Decimal | undefined {
  const selections = card.selections.filter((selection) => isCounted(selection, terms));
  if (selections.length === card.selections.length) return totalOdds(card);
  return totalOdds({ ...card, selections, placedOdds: undefined });
}

function addPercent(
  odds: Decimal | undefined,
  stake: Decimal,
  percent: Decimal,
  isOnProfit: boolean,
): AccumulatorBonus | undefined {
  const won = new PreciseDecimal(odds ?? 0).minus(isOnProfit ? 1 : 0).times(stake);
  const amount = won.times(percent).div(100);
  return amount.gt(0) ? { amount, percent } : undefined;
}
