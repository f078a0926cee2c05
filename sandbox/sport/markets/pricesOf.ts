import { priceOf } from "../odds/priceOf";
import type { Offer } from "./OfferList";

/** Above this chance there's nothing left to bet on; only the winner is offered to the end. */
const asGoodAsDecided = 0.985;

/** One price for each outcome, or undefined when the market had better close. */
export function pricesOf({ kind, forecast }: Offer): number[] | undefined {
  const chances = kind.outcomes.map(({ measure, from, to }) => forecast.chance(measure, from, to));
  const sum = chances.reduce((total, chance) => total + chance, 0);
  // Two of three may win; and a list of scores doesn't hold all that are possible.
  const winners = Math.round(sum);
  const isDecided = Math.max(...chances) > asGoodAsDecided && !kind.isWinner;
  if (winners === 0 || isDecided) return undefined;
  return chances.map((chance) => priceOf((chance * winners) / sum));
}
