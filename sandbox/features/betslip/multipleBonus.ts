import { bonusSteps, minBonusOdds, minBonusStake } from "../rewards";
import type { Bet } from "./Bet";
import { bonusPercents } from "./multiples";
import { cutCents } from "./payOut";
import { listPrices } from "./priceTogether";

const multiple = 2;

/**
 * The bonus on a multiple's winnings, by the rules that the app gets. Bonuses aren't combined: there's
 * none if the bet already has another.
 */
export function multipleBonus(bet: Bet, odds: number): number {
  const { type, order, stake, bonus } = bet;
  const hasOther = bonus || order.IsFreeDudMoney === true;
  const percent = bonusPercents[String(order.PredefinedMultipleId)];
  if (percent && !hasOther) return cutCents((odds * stake * percent) / 100);
  const prices = listPrices(bet);
  const { length } = prices;
  const step = bonusSteps.find(
    ({ MinimumSelections: min, MaximumSelections: max }) => length >= min && length <= max,
  );
  const staked = stake * (order.EachWay ? 2 : 1);
  const isEnough = staked >= minBonusStake && prices.every((price) => price >= minBonusOdds);
  if (type !== multiple || !step || hasOther || !isEnough) return 0;
  return cutCents(((odds - 1) * stake * step.AmountPercent) / 100);
}
