import type { EventModel } from "@/core/sport/EventModel";
import { isOffered } from "@/core/sport/isOffered";
import type { MarketModel } from "@/core/sport/MarketModel";
import { marketKind } from "@/core/sport/marketGroups";
import { replaceTeamPlaceholders } from "@/core/sport/replaceTeamPlaceholders";
import { hasSameValues } from "@/core/state/hasSameValues";
import { displayBase } from "./displayBase";

/** The content of a market's header. */
export interface MarketHeader {
  readonly id: number;
  /** Unlike the id, it stays when the market's first line changes. */
  readonly kind: string;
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
  /** No outcome has a price at the moment. */
  readonly isSuspended: boolean;
  /** There are no outcomes to expand. */
  readonly isEmpty: boolean;
}

/** A cell for a price. It reads the outcome by its id whenever prices change. */
export interface OutcomeCell {
  readonly eventId: number;
  readonly name: string;
  /** The handicap or total, which distinguishes outcomes of the same name. */
  readonly line: string | undefined;
}

export type MarketRow =
  | typeof sectionRow
  | { readonly kind: "header"; readonly key: string; readonly market: MarketHeader }
  | {
      readonly kind: "outcomes";
      readonly key: string;
      /** `undefined` for an empty cell of a column. */
      readonly cells: readonly (OutcomeCell | undefined)[];
      readonly isLast: boolean;
    };

/** The row above all markets, which expands or collapses them together. */
export const sectionRow = { kind: "section", key: "section" } as const;

/** The rows of a market are built from the market and these values. */
export interface MarketLook {
  /** Part of the rows' keys, so that tabs don't share rows. */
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

/**
 * The header and outcomes of a market from `marketsByGroup`, where all lines of one kind, such as
 * totals, are one market. Memoised: returns the same rows until something changes.
 */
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
    kind: marketKind(market),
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

/** The id of a group whose outcomes have long names, so that only two fit side by side. */
const pairedGroupId = 498;

/**
 * Lists the outcomes. One without a price keeps its cell, so that no other moves under the finger. Rows
 * without any price are left out, unless the whole market is suspended.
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
