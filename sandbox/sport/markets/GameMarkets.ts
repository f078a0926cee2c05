import type { Item, ItemStore } from "../../ItemStore";
import { priceOf } from "../odds/priceOf";
import type { MarketKind } from "./MarketBook";
import type { Offer } from "./OfferList";

export interface Market {
  readonly item: Item;
  readonly events: readonly Item[];
}

/** A price is only updated if its probability is off by more than this. */
const tolerance = { winner: 0.02, other: 0.07 };

/** The markets of one game, updated from the current offers. */
export class GameMarkets {
  private readonly markets = new Map<MarketKind, Market>();
  /** Types of markets that are suspended for a moment. */
  readonly paused = new Set<string>();
  /** Types of markets with prices set by hand, which updates skip. */
  readonly held = new Set<string>();

  constructor(
    private readonly store: ItemStore,
    private readonly game: Item,
    private readonly nextId: () => number,
  ) {}

  get types(): readonly string[] {
    return Array.from(this.markets.keys(), (kind) => kind.type);
  }

  update(offers: readonly Offer[]) {
    const offered = new Set<MarketKind>();
    for (const offer of offers) {
      const { kind, mainOrder } = offer;
      if (this.held.has(kind.type)) continue;
      const prices = this.paused.has(kind.type) ? kind.outcomes.map(() => 0) : pricesOf(offer);
      if (!prices) continue;
      offered.add(kind);
      const market = this.markets.get(kind);
      if (!market) this.open(kind, mainOrder, prices);
      else {
        this.store.change(market.item, { main_order: mainOrder });
        if (isOff(market, prices, kind.isWinner ? tolerance.winner : tolerance.other))
          this.post(market, prices);
      }
    }
    for (const [kind, { item }] of this.markets) {
      if (offered.has(kind) || this.held.has(kind.type)) continue;
      this.markets.delete(kind);
      this.store.remove(item);
    }
    this.store.change(this.game, { markets_count: this.markets.size });
  }

  /** Returns all lines of a type of market, the middle one first. */
  find(type: string): readonly Market[] {
    const lines = [...this.markets].filter(([kind]) => kind.type === type);
    if (lines.length === 0) throw new RangeError(`The game has no market "${type}"`);
    const mainOrder = ({ item }: Market) => item.fields.main_order as number;
    return lines.map(([, market]) => market).sort((a, b) => mainOrder(a) - mainOrder(b));
  }

  /** Returns the definition by which the outcome is settled. */
  findRule(event: Item) {
    for (const [{ outcomes, scope }, { events }] of this.markets) {
      const outcome = outcomes[events.indexOf(event)];
      if (outcome) return { outcome, scope };
    }
    throw new RangeError(`The game has no outcome ${event.id}`);
  }

  /** Sets the price of each outcome. Those without one are suspended. */
  post({ events }: Market, prices: readonly number[]) {
    for (const [index, event] of events.entries()) {
      this.store.change(event, { price: prices[index] ?? 0 });
    }
  }

  private open(kind: MarketKind, mainOrder: number, prices: readonly number[]) {
    const item = this.store.add(
      { id: this.nextId(), main_order: mainOrder, ...kind.fields },
      this.game,
    );
    const events = kind.outcomes.map(({ fields }, index) =>
      this.store.add({ id: this.nextId(), price: prices[index], ...fields }, item),
    );
    this.markets.set(kind, { item, events });
  }
}

function isOff({ events }: Market, prices: readonly number[], limit: number): boolean {
  return events.some(({ fields }, index) => {
    const [price, old] = [prices[index]!, fields.price as number];
    if (price === 0 || old === 0) return price !== old;
    return Math.abs(1 / price - 1 / old) > limit;
  });
}

/** A market closes when an outcome is more probable than this; only the winner stays open to the end. */
const asGoodAsDecided = 0.985;

/** Returns a price for each outcome, or `undefined` if the market should close. */
function pricesOf({ kind, forecast }: Offer): number[] | undefined {
  const chances = kind.outcomes.map(({ measure, from, to }) => forecast.chance(measure, from, to));
  const sum = chances.reduce((total, chance) => total + chance, 0);
  // The probabilities may not add up to 1: with double chance two of three outcomes win, and a list of
  // scores isn't complete.
  const winners = Math.round(sum);
  const isDecided = Math.max(...chances) > asGoodAsDecided && !kind.isWinner;
  if (winners === 0 || isDecided) return undefined;
  return chances.map((chance) => priceOf((chance * winners) / sum));
}
