import { isJsonObject } from "../../query/conditions";
import type { World } from "../../World";
import type { Bet } from "./Bet";
import { listOf } from "./listOf";
import { cutCents } from "./payOut";
import { listPrices } from "./priceTogether";
import { counterOffer } from "./readBet";

const single = 1;

/** `price_round_method` of partners who round up; all others cut. */
const roundUp = 1;

/** What all outcomes pay together, as the partner limits and rounds it. */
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
  // What has one decimal at most is never rounded.
  if (odds.toFixed(8) === Number(odds.toFixed(1)).toFixed(8)) return Number(odds.toFixed(1));
  const unit = 10 ** Number(rules.multiple_price_decimals ?? rules.price_decimals ?? 2);
  const units = Number((odds * unit).toFixed(6));
  return (rules.price_round_method === roundUp ? Math.ceil(units) : Math.floor(units)) / unit;
}
