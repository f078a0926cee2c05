import type { EventModel } from "../data/EventModel";
import type { MarketModel } from "../data/MarketModel";

/** What a price on a game card is for: "1", "X", "2", or the outcome with its line. */
export function outcomeLabel(
  { displayKey, events }: MarketModel,
  { name, base }: EventModel,
  position: number,
): string {
  if (displayKey === "HANDICAP" || displayKey === "TOTALS") {
    return base === undefined ? name : `${name} (${base})`;
  }
  return (events.length === 2 ? ["1", "2"] : ["1", "X", "2"])[position] ?? "";
}
