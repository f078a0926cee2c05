import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Outcome } from "./Bet";
import { findBuiltGames, isBuildable, priceTogether } from "./priceTogether";
import { refuse } from "./refuse";

/** How many outcomes a kind of bet takes, by its code: exactly, or from the first to the second. */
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
  51: [2], // outcomes of one game at one price
};
const system = 3;

/** Refuses bets that no such kind of bet can be made of. */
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

/** Within a game, markets say which others they go together with. */
function combine(one: Outcome, other: Outcome): boolean {
  if (one.game !== other.game) return true;
  const [id, otherId] = [one, other].map(({ market }) => market.fields.express_id);
  return id !== undefined && otherId !== undefined && id !== otherId;
}
