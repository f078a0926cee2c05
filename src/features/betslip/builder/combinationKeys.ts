import type { EventModel } from "@/core/sport/EventModel";
import type { MarketModel } from "@/core/sport/MarketModel";

/** What an outcome says. The same one may have another id, market and name in the bet builder. */
interface Meaning {
  readonly marketKind: string;
  readonly base: number;
  readonly additionalSequence: number;
  readonly sequence: number;
  readonly pointSequence: number;
  readonly homeValue: number | undefined;
  readonly awayValue: number | undefined;
  /** Its kind and its name: either may be how the other side calls it. */
  readonly names: readonly string[];
}

/** One for each name: two outcomes are the same if they share one. */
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
  // There the bet builder tells both sides' lines from the guests' point of view.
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
