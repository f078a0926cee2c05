import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { displayBase } from "../event/displayBase";

const sides: Readonly<Record<string, string>> = { P1: "1", X: "X", P2: "2" };

/**
 * The name of a price on a game card: "1", "X", "2", or the outcome with its handicap or total. Bets on
 * a competition's winner show the full name, since the card has it nowhere else.
 */
export function outcomeLabel(market: MarketModel, event: EventModel, position: number): string {
  const { type, displayKey, events } = market;
  if (type === "Winner") return event.name;
  if (displayKey === "HANDICAP" || displayKey === "TOTALS") {
    return [event.name, displayBase(market, event)].filter(Boolean).join(" ");
  }
  // By type first: one of three outcomes may be missing, so the position alone isn't enough.
  return sides[event.type] ?? (events.length === 2 ? ["1", "2"] : ["1", "X", "2"])[position] ?? "";
}
