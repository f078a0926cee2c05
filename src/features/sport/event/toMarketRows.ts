import type { EventModel } from "@/core/sport/EventModel";
import { isOffered } from "@/core/sport/isOffered";
import type { MarketModel } from "@/core/sport/MarketModel";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";
import { hasSameValues } from "@/core/state/hasSameValues";
import { displayBase } from "./displayBase";

/** A market as its header tells of it. */
export interface MarketHeader {
  readonly id: number;
  readonly name: string;
  readonly type: string;
  readonly marketType: string;
  readonly expressId: number | undefined;
  readonly hasCashout: boolean;
  readonly hasEarlyPayout: boolean;
  readonly isAvailableForBetBuilder: boolean;
  readonly isNew: boolean;
  readonly isPinned: boolean;
  readonly isExpanded: boolean;
  /** It has no price for the moment. */
  readonly isSuspended: boolean;
  /** There is nothing to unfold. */
  readonly isEmpty: boolean;
}

/** A place for a price; its selection is read by its id whenever prices move. */
export interface OutcomeCell {
  readonly eventId: number;
  readonly name: string;
  /** Tells it from others of the same name. */
  readonly line: string | undefined;
}

export type MarketRow =
  | typeof sectionRow
  | { readonly kind: "header"; readonly key: string; readonly market: MarketHeader }
  | {
      readonly kind: "outcomes";
      readonly key: string;
      /** None where a column has a hole. */
      readonly cells: readonly (OutcomeCell | undefined)[];
      readonly isLast: boolean;
    };

/** Stands over all markets, to open or fold them together. */
export const sectionRow = { kind: "section", key: "section" } as const;

/** What the rows of a market depend on besides the market. */
export interface MarketLook {
  /** Rows of different tabs are never the same ones. */
  readonly tab: string;
  readonly team1Name: string;
  readonly team2Name: string;
  readonly isBlocked: boolean;
  readonly isPinned: boolean;
  readonly isExpanded: boolean;
}

interface KnownRows {
  readonly look: MarketLook;
  readonly rows: readonly MarketRow[];
}

const knownRows = new WeakMap<MarketModel, KnownRows>();

/** A merged market's header and the lines below it. They stay the same until something changes. */
export function toMarketRows(market: MarketModel, look: MarketLook): readonly MarketRow[] {
  const known = knownRows.get(market);
  if (known && hasSameValues(known.look, look)) return known.rows;
  const lines = look.isExpanded ? linesOf(market) : [];
  const rows: readonly MarketRow[] = [
    { kind: "header", key: `${look.tab} ${market.id}`, market: toHeader(market, look) },
    ...lines.map((line, index) => ({
      kind: "outcomes" as const,
      key: `${look.tab} ${market.id} ${index}`,
      cells: line.map((event) => (event.id === 0 ? undefined : toCell(market, event, look))),
      isLast: index === lines.length - 1,
    })),
  ];
  knownRows.set(market, { look, rows });
  return rows;
}

function toHeader(market: MarketModel, look: MarketLook): MarketHeader {
  const { id, name, type, marketType, expressId, hasCashout, isNew } = market;
  const { hasEarlyPayout, isAvailableForBetBuilder } = market;
  const { isBlocked, isPinned, isExpanded, team1Name, team2Name } = look;
  return {
    id,
    name: replaceTeamPlaceholders(name, team1Name, team2Name),
    type,
    marketType,
    expressId,
    hasCashout,
    hasEarlyPayout,
    isAvailableForBetBuilder,
    isNew,
    isPinned,
    isExpanded,
    isSuspended: isBlocked || !hasOffers(market),
    isEmpty: !market.eventRows.some((row) => row.some(isOutcome)),
  };
}

const toCell = (market: MarketModel, event: EventModel, look: MarketLook): OutcomeCell => ({
  eventId: event.id,
  name: replaceTeamPlaceholders(event.name, look.team1Name, look.team2Name),
  line: displayBase(market, event),
});

type Line = readonly EventModel[];

/** Outcomes in this group have long names: only two of them stand side by side. */
const pairedGroupId = 498;

/**
 * The outcomes that can be picked, or could a moment ago: one without a price keeps its place, lest
 * another one slides under the finger. Lines without any price are gone, unless the whole market
 * waits for prices.
 */
function linesOf(market: MarketModel): readonly Line[] {
  const { groupId, eventRows } = market;
  const isListed = hasOffers(market) ? isOffered : isOutcome;
  const rows = eventRows.filter((row) => row.some(isListed));
  if (groupId === pairedGroupId) return rows.flatMap(cutInPairs);
  const width = Math.max(0, ...rows.map(({ length }) => length));
  const columns = Array.from({ length: width }, (_, column) => column).filter((column) =>
    rows.some((row) => row[column] && isOutcome(row[column])),
  );
  return rows.map((row) => columns.flatMap((column) => row[column] ?? []));
}

const isOutcome = ({ id }: EventModel) => id !== 0;
const hasOffers = ({ eventRows }: MarketModel) => eventRows.some((row) => row.some(isOffered));

function cutInPairs(row: Line): readonly Line[] {
  const outcomes = row.filter(isOutcome);
  return outcomes.flatMap((_, index) =>
    index % 2 === 0 ? [outcomes.slice(index, index + 2)] : [],
  );
}
