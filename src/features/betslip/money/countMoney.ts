import { Decimal } from "decimal.js";
import { type DudCard, totalStake } from "../cards/DudCard";
import { chosenBonusItem, isSwitchOn } from "../cards/switchers";
import { type AccumulatorBonus, computeAccumulatorBonus } from "./accumulatorBonus";
import type { BonusTerms } from "./bonusRules";
import { computePotentialWin } from "./potentialWin";
import { computeGamingTax, computeWinningsTax, type WinningsTax } from "./taxes";

/** What a bet costs, and what it pays if all its outcomes win. Amounts aren't rounded. */
export interface CardMoney {
  readonly totalStake: Decimal;
  /** 0 if there is none. */
  readonly gamingTax: Decimal;
  readonly netStake: Decimal;
  readonly accumulatorBonus?: AccumulatorBonus;
  /** What a profit boost adds; 0 without one. */
  readonly boost: Decimal;
  /** With all bonuses, before the tax on winnings. `undefined` while a price is unknown. */
  readonly payout?: Decimal;
  readonly winningsTax?: WinningsTax;
}

const nothing = new Decimal(0);

export function countMoney(card: DudCard, terms: BonusTerms): CardMoney {
  const ways = isSwitchOn(card, "eachWaySwitcher") ? 2 : 1;
  const staked = totalStake(card)
    .times(ways)
    .plus(card.edited?.cashOutAmount ?? 0);
  const gamingTax = computeGamingTax(staked);
  const netStake = staked.minus(gamingTax);
  const cost = { totalStake: staked, gamingTax, netStake };
  const win = computePotentialWin(card, netStake);
  if (!win) return { ...cost, boost: nothing };
  const boost = win.minus(netStake).times(findBoostPercent(card, staked)).div(100);
  const accumulatorBonus = computeAccumulatorBonus(card, terms, netStake);
  const payout = win.plus(boost).plus(accumulatorBonus?.amount ?? 0);
  const winningsTax = computeWinningsTax(payout, netStake);
  return { ...cost, accumulatorBonus, boost, payout, winningsTax };
}

function findBoostPercent(card: DudCard, staked: Decimal): Decimal {
  const bonus = chosenBonusItem(card);
  if (bonus?.switcher !== "profitBoosterSwitcher") return nothing;
  const { maxDudAmount, amountPercent } = bonus;
  return maxDudAmount.gt(0) && maxDudAmount.lt(staked) ? nothing : amountPercent;
}
