/*
 * Turns the raw map of one game into a `GameModel`, with its markets and their events in display
 * order. Game and market each decide whether their own fields can be kept, then hand their
 * children to `readItems`, which calls back for each child that has to be read. The delta only
 * tells where to look: values come from the tree, so it must be merged before this runs. Without a
 * previous model or a delta, everything is read.
 */
import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { type EventModel, type EventPlace, readEventModel } from "./EventModel";
import { GameModel, type GamePlace, readGameFields } from "./GameModel";
import { type MarketModel, readMarketModel } from "./MarketModel";
import { compareMarkets } from "./marketGroups";

/**
 * Reads a game of the tree. With the game as it was, and the delta that was merged into the tree
 * since, only what the delta names is read: every other market and selection stays the same object.
 */
export function readGameModel(
  map: JsonMap,
  place: GamePlace,
  previous?: GameModel,
  delta?: JsonMap,
): GameModel {
  // The fields include the competition, so a different one calls for new fields even if the delta
  // names only markets.
  const isSamePlace = previous?.fields.competition === place.competition;
  const hasSameFields = previous && delta && isSamePlace && hasOnly(delta, "market");
  const fields = hasSameFields ? previous.fields : readGameFields(map, place);
  const markets = readItems(
    map.market,
    previous?.markets,
    delta ? (delta.market ?? {}) : undefined,
    (market, known, change) => readMarket(market, fields.id, known, change),
    compareMarkets,
  );
  return new GameModel(fields, markets);
}

function readMarket(map: JsonMap, gameId: number, previous?: MarketModel, delta?: JsonMap) {
  const hasSameFields = previous && delta && hasOnly(delta, "event");
  // A delta that names only events, such as a new price, leaves the market's own fields as they
  // were.
  const own = hasSameFields ? previous : readMarketModel(map, []);
  const place: EventPlace = { gameId, marketId: own.id, marketOrder: own.order };
  // Events are read with their market's order. If that changed, the known ones are out of date, so
  // neither they nor the delta are passed on and all are read again.
  const isSamePlace = previous?.order === own.order;
  const events = readItems(
    map.event,
    isSamePlace ? previous?.events : undefined,
    isSamePlace && delta ? (delta.event ?? {}) : undefined,
    (event) => readEventModel(event, place),
    compareEvents,
  );
  // `own` may be the previous market with its old events, which these must override.
  return { ...own, events };
}

const compareEvents = (a: EventModel, b: EventModel) => a.order - b.order || a.id - b.id;

/**
 * Also true for an empty delta, which changes nothing.
 */
const hasOnly = (delta: JsonMap, level: string) => Object.keys(delta).every((key) => key === level);

/** The items of one level in their order: all of them, or the known ones with the delta's changes. */
function readItems<Item extends { readonly id: number }>(
  found: Json | undefined,
  previous: readonly Item[] | undefined,
  delta: Json | undefined,
  read: (map: JsonMap, known?: Item, change?: JsonMap) => Item,
  compare: (a: Item, b: Item) => number,
): readonly Item[] {
  const maps = isMap(found) ? found : {};
  if (!previous || !isMap(delta)) {
    return Object.values(maps)
      .filter(isMap)
      .map((map) => read(map))
      .sort(compare);
  }
  const keys = Object.keys(delta);
  // The same array, not a copy, so that comparing by identity finds no change.
  if (keys.length === 0) return previous;

  const changed = new Map<number, Item | undefined>();
  // A key that the tree no longer holds is stored as `undefined`, which marks the item as removed.
  // An item that wasn't known is read in full, without its delta.
  for (const key of keys) {
    const [map, change] = [maps[key], delta[key]];
    const known = previous.find(({ id }) => id === Number(key));
    const isKnown = known && isMap(change);
    changed.set(
      Number(key),
      isMap(map) ? read(map, known, isKnown ? change : undefined) : undefined,
    );
  }
  // Replaces or drops the known items and takes them out of `changed`, so that only new ones
  // remain there. With 1, 2 and 3 known, and a delta in which 2 is gone and 4 is new, this keeps 1
  // and 3 and leaves 4.
  const kept = previous.flatMap((item) => {
    if (!changed.has(item.id)) return [item];
    const next = changed.get(item.id);
    changed.delete(item.id);
    return next ? [next] : [];
  });
  // An id that was neither known nor is in the tree now is still `undefined` here.
  const added = [...changed.values()].filter((item) => item !== undefined);
  return [...kept, ...added].sort(compare);
}
