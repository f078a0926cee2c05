import type { Verdict } from "../../sport/markets/settleOutcome";
import { placeDivisor } from "../../sport/Race";
import type { Bet } from "../betslip/Bet";
import { findBuiltGames, priceTogether } from "../betslip/priceTogether";
import { countOrders, type ForecastKind, forecastKinds } from "../racing/forecastKinds";

/** Number of outcomes in the smallest combinations of a full-cover bet, by the code of its type. */
const smallest: Readonly<Record<number, number>> = {
  ...{ 5: 2, 6: 2, 8: 2, 9: 2, 10: 2, 11: 2 },
  ...{ 12: 1, 14: 1, 15: 1, 16: 1 },
};
const [system, chain] = [3, 4];

/** The return for one unit staked on the whole bet. */
export function returnOf(bet: Bet, verdicts: readonly Verdict[]): number {
  const forecast = forecastKinds[bet.type];
  return forecast
    ? forecastReturnOf(forecast, bet, verdicts)
    : combine(bet, listLegs(bet, verdicts));
}

/** The stake is split among all finishing orders that the forecast covers, of which at most one wins. */
function forecastReturnOf(kind: ForecastKind, { outcomes }: Bet, verdicts: readonly Verdict[]) {
  if (verdicts.every((verdict) => verdict === "returned")) return 1;
  const first = outcomes.filter((_, index) => verdicts[index] === "won");
  if (first.length < kind.places) return 0;
  return first.reduce((win, { price }) => win * price, 1 / countOrders(kind, outcomes.length));
}

/** The return for one unit of the each-way bet's place part. */
export function placeReturnOf(bet: Bet, verdicts: readonly Verdict[]): number {
  const legs = bet.outcomes.map(({ price }, index) => {
    if (verdicts[index] === "returned") return 1;
    return verdicts[index] === "lost" ? 0 : 1 + (price - 1) / placeDivisor;
  });
  return combine(bet, legs);
}

/**
 * The return for one unit on each outcome, or on each game whose outcomes the bet builder has combined.
 */
function listLegs({ order, outcomes }: Bet, verdicts: readonly Verdict[]): readonly number[] {
  const built = findBuiltGames(order);
  const legOf = (indexes: readonly number[], price: number) => {
    const found = indexes.map((index) => verdicts[index]);
    if (found.some((verdict) => verdict === "lost" || verdict === "placed")) return 0;
    return found.includes("returned") ? 1 : price;
  };
  const alone = outcomes.flatMap(({ game, price }, index) =>
    built.has(game.id) ? [] : legOf([index], price),
  );
  const together = [...built].map((id) => {
    const indexes = outcomes.flatMap(({ game }, index) => (game.id === id ? index : []));
    return legOf(indexes, priceTogether(outcomes.filter(({ game }) => game.id === id)));
  });
  return [...alone, ...together];
}

function combine({ type, order }: Bet, legs: readonly number[]): number {
  if (type === chain) return rollOn(legs);
  const size = type === system ? Number(order.SystemMinCount) : legs.length;
  const min = smallest[type] ?? size;
  // For each size, the number of combinations and the sum of their returns.
  const counts = [1];
  const sums = [1];
  for (const leg of legs) {
    for (let held = counts.length; held > 0; held--) {
      counts[held] = (counts[held] ?? 0) + counts[held - 1]!;
      sums[held] = (sums[held] ?? 0) + sums[held - 1]! * leg;
    }
  }
  const max = type === system ? size : legs.length;
  const total = (list: readonly number[]) =>
    list.slice(min, max + 1).reduce((sum, value) => sum + value, 0);
  return total(sums) / total(counts);
}

/**
 * A chain bet: the same stake is bet on one outcome after the other, until the money doesn't suffice.
 */
function rollOn(legs: readonly number[]): number {
  let purse = 1;
  for (const leg of legs) {
    if (purse < 1) break;
    purse += leg - 1;
  }
  return purse;
}
