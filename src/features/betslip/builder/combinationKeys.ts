import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";

/**
 * The data that identify an outcome. In the bet builder, it may have another id, market and name than on
 * the game page.
 */
interface Meaning {
  readonly marketKind: string;
  readonly base: number;
  readonly additionalSequence: number;
  readonly sequence: number;
  readonly pointSequence: number;
  readonly homeValue: number | undefined;
  readonly awayValue: number | undefined;
  /** The outcome's type and its name, since the bet builder may use either as the name. */
  readonly names: readonly string[];
}

/** One key for each name: two outcomes are the same if they share a key. */
export function combinationKeys(meaning: Meaning): readonly string[] {
  const { marketKind, base, additionalSequence, sequence, pointSequence } = meaning;
  const { homeValue = 0, awayValue = 0 } = meaning;
  const place = [plain(marketKind), base, additionalSequence, sequence, pointSequence];
  const names = new Set(meaning.names.filter((name) => name !== ""));
  return [...names].map((name) => [...place, plain(name), homeValue, awayValue].join(":"));
}

const plain = (name: string): string => name.toLowerCase().replace(/[^a-z0-9]/g, "");

/** The keys of an outcome of the game page. */
export function keysOfEvent(event: EventModel, market: MarketModel): readonly string[] {
  const base = event.base ?? market.base ?? 0;
  const kind = event.type1 || event.type;
  // For Asian handicaps, the bet builder gives both sides' handicap from the away team's point of view.
  const isTurned = plain(market.marketType).endsWith("asianhandicap") && plain(kind) === "home";
  return combinationKeys({
    ...market,
    marketKind: market.marketType,
    base: isTurned ? -base : base,
    homeValue: event.homeValue,
    awayValue: event.awayValue,
    names: [kind, event.name],
  });
}
