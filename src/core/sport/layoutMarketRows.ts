import { compareByOrder } from "./compareByOrder";
import { type EventModel, emptyEvent } from "./EventModel";
import type { MarketModel } from "./MarketModel";

type Events = readonly EventModel[];

const listedByColumn = new Set(["HalfTimeFullTime", "1stHalf-2ndHalfBothToScore"]);

/**
 * Lays out a merged market's selections in rows: home, draw and away side by side, over beside under,
 * scores in columns by winner. `lists` holds the selections of each market merged into it.
 */
export function layoutMarketRows(market: MarketModel, lists: readonly Events[]): MarketModel {
  return { ...market, eventRows: addOthers(arrange(market, lists), lists.flat()) };
}

/** Appends the selections that fit into no column, so that players still find them. */
function addOthers(rows: readonly Events[], events: Events): readonly Events[] {
  const listed = new Set(rows.flat());
  const others = events.filter((event) => !listed.has(event));
  return others.length > 0 ? [...rows, ...cutRows(others, rows[0]?.length || 3)] : rows;
}

function arrange({ type, colCount }: MarketModel, lists: readonly Events[]): readonly Events[] {
  const [first = []] = lists;
  const width = colCount === 2 ? 2 : 3;
  if (type === "SetCorrectScoreGroup") return cutRows(first, width);

  const columnOf =
    listedByColumn.has(type) && first[0]?.displayColumn ? byDisplayColumn : roundRobin;
  if (lists.length === 1 && colCount < first.length) {
    // Scores go into columns of home wins, draws and away wins. With any other number of columns it's
    // unknown which scores belong into each, so they fill the rows one by one.
    if (type.includes("CorrectScore") && (colCount === 2 || colCount === 3)) {
      return transpose(scoreColumns(first, colCount));
    }
    if (type === "Winner") return cutRows(first, width);
    if (colCount > 0) return transpose(columnOf(first, colCount));
  }
  return first.length <= 3 ? lists : transpose(columnOf(lists.flat(), 2));
}

function cutRows(events: Events, width: number): readonly Events[] {
  const sorted = [...events].sort(compareByOrder);
  const rows: Events[] = [];
  for (let start = 0; start < sorted.length; start += width) {
    const row = sorted.slice(start, start + width);
    rows.push([...row, ...Array<EventModel>(width - row.length).fill(emptyEvent)]);
  }
  return rows;
}

const byDisplayColumn = (events: Events, count: number): readonly Events[] =>
  columns(count, (column) => events.filter(({ displayColumn }) => displayColumn === column + 1));

const roundRobin = (events: Events, count: number): readonly Events[] =>
  columns(count, (column) => events.filter((_, index) => index % count === column));

const columns = (count: number, pick: (column: number) => Events) =>
  Array.from({ length: count }, (_, column) => pick(column));

/** Columns for home and away wins, with draws between them if there are three. */
function scoreColumns(events: Events, count: 2 | 3): readonly Events[] {
  if (events[0]?.homeValue === undefined) return byDisplayColumn(events, count);
  const lead = ({ homeValue = 0, awayValue = 0 }: EventModel) => homeValue - awayValue;
  // With two columns, the first also gets "any other score", whose value is -1.
  const home = events.filter((event) => lead(event) > 0 || (count === 2 && event.homeValue === -1));
  const away = events.filter((event) => lead(event) < 0 && !home.includes(event));
  return count === 2 ? [home, away] : [home, events.filter((event) => lead(event) === 0), away];
}

function transpose(columns: readonly Events[]): readonly Events[] {
  const height = Math.max(0, ...columns.map(({ length }) => length));
  return Array.from({ length: height }, (_, row) =>
    columns.map((column) => column[row] ?? emptyEvent),
  );
}
