import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { displayBase } from "../event/displayBase";

/** What a price on a game card is for: "1", "X", "2", or the outcome with its line. */
export function outcomeLabel(market: MarketModel, event: EventModel, position: number): string {
  const { displayKey, events } = market;
  if (displayKey === "HANDICAP" || displayKey === "TOTALS") {
    return [event.name, displayBase(market, event)].filter(Boolean).join(" ");
  }
  return (events.length === 2 ? ["1", "2"] : ["1", "X", "2"])[position] ?? "";
}
