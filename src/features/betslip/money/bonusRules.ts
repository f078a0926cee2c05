import { Decimal } from "decimal.js";
import { minStakeForCurrency } from "@/core/backend/minStakeForCurrency";
import { partnerConfig } from "@/core/backend/PartnerConfig";
import { currentCurrency } from "@/core/session/currentCurrency";
import { type BoostedSelection, isBoostedSelection } from "@/core/sport/marketHelpers";
import type { SportBonusRule } from "@/features/rewards/SportBonusRule";
import { type BetslipSelection, selectionOdds } from "../BetslipSelection";
import type { DudCard } from "../cards/DudCard";

/** Counts for a price that is made later. */
const lowestOdds = new Decimal(1);

/** Whether it's a price of this moment. */
export const isKnown = (odds: Decimal): boolean => odds.gt(lowestOdds);

/** What decides on the bonus of a bet. */
export interface BonusTerms {
  readonly rules: readonly SportBonusRule[];
  /** The outcomes with a raised price, by game. Some partners don't count them. */
  readonly boostedByGame: ReadonlyMap<number, readonly BoostedSelection[]>;
}

/** Whether the outcome counts towards a bonus. */
export const isCounted = (
  { eventId, gameId, isLive = false }: BetslipSelection,
  { boostedByGame }: BonusTerms,
): boolean =>
  !partnerConfig().excludeBoostedSelectionsFromBonuses ||
  !isBoostedSelection(boostedByGame, eventId, gameId, isLive);

/** The prices that count. What the bet builder combines of a game is one outcome at one price. */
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

/** How many of these prices are high enough. */
export const countHighEnough = ({ minOdds }: SportBonusRule, odds: readonly Decimal[]): number =>
  odds.filter((one) => one.gte(minOdds)).length;

/** Whether low prices among them don't matter, or there are none. */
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
