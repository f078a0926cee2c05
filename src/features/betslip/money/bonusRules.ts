import { Decimal } from "decimal.js";
import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { currentCurrency } from "@/core/session/currentCurrency";
import { type BoostedSelection, isBoostedSelection } from "@/core/sport/marketHelpers";
import type { SportBonusRule } from "@/features/rewards/SportBonusRule";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import type { DudCard } from "../cards/DudCard";

/** Used in place of a starting price, which is only known when the race starts. */
const lowestOdds = new Decimal(1);

/** False for starting prices. */
export const isKnown = (odds: Decimal): boolean => odds.gt(lowestOdds);

/** The rules for accumulator bonuses, and the outcomes that may not count towards one. */
export interface BonusTerms {
  readonly rules: readonly SportBonusRule[];
  /** Outcomes with a boosted price, by game id. With some partners they don't count towards a bonus. */
  readonly boostedByGame: ReadonlyMap<number, readonly BoostedSelection[]>;
}

/** Whether the outcome counts towards a bonus. */
export const isCounted = (
  { eventId, gameId, isLive = false }: BetslipSelection,
  { boostedByGame }: BonusTerms,
): boolean =>
  !partnerConfig().excludeBoostedSelectionsFromBonuses ||
  !isBoostedSelection(boostedByGame, eventId, gameId, isLive);

/**
 * The prices that count towards a bonus. Outcomes combined by the bet builder count as one, at their
 * combined price.
 */
export function readCountedOdds(
  { selections, matchOdds }: Pick<DudCard, "selections" | "matchOdds">,
  terms: BonusTerms,
): readonly Decimal[] {
  const builtGames = new Set<number>();
  return selections.flatMap((selection) => {
    const { gameId } = selection;
    if (builtGames.has(gameId) || !isCounted(selection, terms)) return [];
    if (matchOdds.has(gameId)) builtGames.add(gameId);
    return matchOdds.get(gameId) ?? selectionOdds(selection) ?? lowestOdds;
  });
}

export const countHighEnough = ({ minOdds }: SportBonusRule, odds: readonly Decimal[]): number =>
  odds.filter((one) => one.gte(minOdds)).length;

/** Whether the rule accepts these prices: either it ignores low ones, or none is too low. */
export const allowsLowOdds = (rule: SportBonusRule, odds: readonly Decimal[]): boolean =>
  rule.ignoreLowOddSelection || countHighEnough(rule, odds) === odds.length;

/** The first rule that outcomes with these prices meet. */
export const chooseBonusRule = (
  rules: readonly SportBonusRule[],
  odds: readonly Decimal[],
): SportBonusRule | undefined =>
  rules.find((rule) => {
    const count = countHighEnough(rule, odds);
    const isEnough = count >= rule.minimumSelections && count <= rule.maximumSelections;
    return isEnough && allowsLowOdds(rule, odds);
  });

/** The smallest stake that the rule takes in the player's currency. */
export const minStakeOf = ({ minStakes }: SportBonusRule): Decimal =>
  minStakes.find(({ currency }) => currency === currentCurrency())?.amount ?? minStakeForCurrency();
