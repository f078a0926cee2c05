import type { EventModel } from "@/core/sport/EventModel";
import { isFavouriteOutcome, sortMarketOutcomes } from "@/core/sport/marketHelpers";

/**
 * Sorts greyhounds by trap and horses by price. After the horses with a price come those without one,
 * then "Favourite", which stands for the horse with the lowest price at the start, and non-runners.
 */
export function orderRunners(
  outcomes: readonly EventModel[],
  isHorseRacing: boolean,
): readonly EventModel[] {
  const sorted = sortMarketOutcomes(outcomes, isHorseRacing);
  if (!isHorseRacing) return sorted;
  const hasPrice = (runner: EventModel) =>
    runner.price > 0 && !runner.isNonRunner && !isFavouriteOutcome(runner);
  return [...sorted.filter(hasPrice), ...sorted.filter((runner) => !hasPrice(runner))];
}
