import type { Item, ItemStore } from "../../ItemStore";
import { priceOf } from "../odds/priceOf";
import type { MarketKind } from "./MarketBook";
import type { Offer } from "./OfferList";

export interface Market {
  readonly item: Item;
  readonly events: readonly Item[];
}

/** Prices stand until the chance of an outcome is off by more than this; less is for the winner. */
const tolerance = { winner: 0.02, other: 0.07 };

/** The markets of one game, kept at the prices of the latest offers. */
export class GameMarkets {
  private readonly markets = new Map<MarketKind, Market>();
  /** Types of markets that take no bets for a moment. */
  readonly paused = new Set<string>();
  /** Types of markets whose prices were set by hand and stay as they are. */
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

  /** The lines of one type of market, the one in the middle first. */
  find(type: string): readonly Market[] {
    const lines = [...this.markets].filter(([kind]) => kind.type === type);
    if (lines.length === 0) throw new RangeError(`The game has no market "${type}"`);
    const mainOrder = ({ item }: Market) => item.fields.main_order as number;
    return lines.map(([, market]) => market).sort((a, b) => mainOrder(a) - mainOrder(b));
  }

  /** What makes an outcome win. */
  findRule(event: Item) {
    for (const [{ outcomes, scope }, { events }] of this.markets) {
      const outcome = outcomes[events.indexOf(event)];
      if (outcome) return { outcome, scope };
    }
    throw new RangeError(`The game has no outcome ${event.id}`);
  }

  /** Sets one price for each outcome; an outcome without one takes no bets. */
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

/** Above this chance there's nothing left to bet on; only the winner is offered to the end. */
const asGoodAsDecided = 0.985;

/** One price for each outcome, or undefined when the market had better close. */
function pricesOf({ kind, forecast }: Offer): number[] | undefined {
  const chances = kind.outcomes.map(({ measure, from, to }) => forecast.chance(measure, from, to));
  const sum = chances.reduce((total, chance) => total + chance, 0);
  // Two of three may win; and a list of scores doesn't hold all that are possible.
  const winners = Math.round(sum);
  const isDecided = Math.max(...chances) > asGoodAsDecided && !kind.isWinner;
  if (winners === 0 || isDecided) return undefined;
  return chances.map((chance) => priceOf((chance * winners) / sum));
}
