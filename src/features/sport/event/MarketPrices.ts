import type { EventModel } from "@/core/sport/EventModel";
import { isOffered } from "@/core/sport/isOffered";
import type { MarketModel } from "@/core/sport/MarketModel";
import { hasSameValues } from "@/core/state/hasSameValues";

/**
 * The outcomes of a game by id. Most pushes only change prices. The rows of markets then stay as they
 * are, and each visible price reads its outcome again.
 */
export class MarketPrices {
  private markets: readonly MarketModel[] = [];
  private events = new Map<number, EventModel>();

  find(eventId: number): EventModel | undefined {
    return this.events.get(eventId);
  }

  /** Returns whether anything but prices has changed. A price that appears or disappears counts, too. */
  update(markets: readonly MarketModel[]): boolean {
    const former = this.markets;
    this.markets = markets;
    const isNew =
      markets.length !== former.length ||
      markets.some((market, index) => !hasSameOutcomes(market, former[index]));
    if (isNew) this.events = new Map();
    for (const [index, market] of markets.entries()) {
      if (!isNew && market === former[index]) continue;
      for (const event of market.events) this.events.set(event.id, event);
    }
    return isNew;
  }
}

function hasSameOutcomes(market: MarketModel, former: MarketModel | undefined): boolean {
  if (market === former) return true;
  return (
    market.events.length === former?.events.length &&
    hasSameValues({ ...market, events: undefined }, { ...former, events: undefined }) &&
    market.events.every((event, index) => isSameOutcome(event, former.events[index] as EventModel))
  );
}

/** Compares what decides an outcome's position and name, and whether it can be picked. */
const isSameOutcome = (event: EventModel, former: EventModel) =>
  event === former ||
  (event.id === former.id &&
    event.name === former.name &&
    event.base === former.base &&
    event.order === former.order &&
    event.displayColumn === former.displayColumn &&
    event.homeValue === former.homeValue &&
    event.awayValue === former.awayValue &&
    isOffered(event) === isOffered(former));
