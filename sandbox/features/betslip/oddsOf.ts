import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import type { Bet } from "./Bet";
import { listOf } from "./listOf";
import { cutCents } from "./payOut";
import { listPrices } from "./priceTogether";
import { counterOffer } from "./readBet";

const single = 1;

/** The `price_round_method` of partners that round up; all others round down. */
const roundUp = 1;

/** The combined odds, with the partner's limit and rounding. */
export function oddsOf({ settings }: World, bet: Bet): number {
  const { order, type } = bet;
  const asked = listOf(order.Events).filter(isJsonObject);
  const isAsking = order.AcceptTypeId === counterOffer;
  const prices = isAsking ? asked.map(({ Coeficient }) => Number(Coeficient)) : listPrices(bet);
  const odds = prices.reduce((product, price) => product * price, 1);
  if (type === single) return cutCents(odds);
  const rules = settings.partner.value;
  const max = Number(rules.max_odd_for_multiple_dud);
  if (max > 0 && odds > max) return max;
  // Odds with at most one decimal need no rounding.
  if (odds.toFixed(8) === Number(odds.toFixed(1)).toFixed(8)) return Number(odds.toFixed(1));
  const unit = 10 ** Number(rules.multiple_price_decimals ?? rules.price_decimals ?? 2);
  const units = Number((odds * unit).toFixed(6));
  return (rules.price_round_method === roundUp ? Math.ceil(units) : Math.floor(units)) / unit;
}
