import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Outcome } from "./Bet";
import { findBuiltGames, isBuildable, priceTogether } from "./priceTogether";
import { refuse } from "./refuse";

/**
 * Number of outcomes for each type of bet: exactly one number, or a minimum with an optional maximum.
 */
const counts: Readonly<Record<number, readonly [min: number, max?: number]>> = {
  1: [1, 1],
  2: [2],
  3: [3],
  4: [2],
  5: [3, 3], // trixie
  6: [4, 4], // yankee
  8: [5, 5], // super yankee
  9: [6, 6], // heinz
  10: [7, 7], // super heinz
  11: [8, 8], // goliath
  12: [3, 3], // patent
  14: [4, 4], // lucky 15
  15: [5, 5], // lucky 31
  16: [6, 6], // lucky 63
  51: [2], // bet builder: outcomes of one game at one price
};
const system = 3;

/** Throws if these outcomes can't make a bet of the order's type. */
export function checkCombination(order: JsonObject, outcomes: readonly Outcome[]) {
  const { Type: type, SystemMinCount: size, EachWay: isEachWay } = order;
  const [min, max = Number.POSITIVE_INFINITY] = counts[Number(type)] ?? [];
  if (min === undefined) throw refuse("DudTypeError");
  const count = outcomes.length;
  const hasSize = type !== system || (Number(size) >= 2 && Number(size) < count);
  if (count < min || count > max || !hasSize) throw refuse("WrongCombination");
  if (isEachWay && !outcomes.every(({ event }) => event.fields.ew_allowed)) {
    throw refuse("WrongCombination");
  }
  if (count === 1) return;
  if (outcomes.some(({ game }) => game.fields.express_min_len === 1)) {
    throw refuse("SelectionSinglesOnly");
  }
  const pairs = outcomes.flatMap((one, index) =>
    outcomes.slice(index + 1).map((other) => [one, other] as const),
  );
  const built = findBuiltGames(order);
  const combineAlone = pairs.every(
    ([one, other]) => (one.game === other.game && built.has(one.game.id)) || combine(one, other),
  );
  const combineBuilt = [...built].every((id) => {
    const legs = outcomes.filter(({ game }) => game.id === id);
    return legs.every(isBuildable) && priceTogether(legs) > 0;
  });
  if (!combineAlone || !combineBuilt) throw refuse("WrongCombination");
}

/** Outcomes of one game combine only if their markets allow each other. */
function combine(one: Outcome, other: Outcome): boolean {
  if (one.game !== other.game) return true;
  const [id, otherId] = [one, other].map(({ market }) => market.fields.express_id);
  return id !== undefined && otherId !== undefined && id !== otherId;
}
