import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { displayBase } from "../event/displayBase";

const sides: Readonly<Record<string, string>> = { P1: "1", X: "X", P2: "2" };

/**
 * What a price on a game card is for: "1", "X", "2", or the outcome with its line. Who may win a whole
 * competition stands nowhere else on the card.
 */
export function outcomeLabel(market: MarketModel, event: EventModel, position: number): string {
  const { type, displayKey, events } = market;
  if (type === "Winner") return event.name;
  if (displayKey === "HANDICAP" || displayKey === "TOTALS") {
    return [event.name, displayBase(market, event)].filter(Boolean).join(" ");
  }
  // One of three may be closed: the place alone doesn't tell which.
  return sides[event.type] ?? (events.length === 2 ? ["1", "2"] : ["1", "X", "2"])[position] ?? "";
}
