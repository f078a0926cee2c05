import { isMap } from "@/core/backend/isMap";
import type { JsonMap } from "@/core/backend/protocol";
import { compareByOrder } from "./compareByOrder";
import { type EventPlace, readEventModel } from "./EventModel";
import { GameModel, type GamePlace, readGameFields } from "./GameModel";
import { ItemReader, type ReadItem } from "./ItemReader";
import { type MarketModel, readMarketModel } from "./MarketModel";

type Changes = JsonMap | undefined;

/**
 * Reads games of a tree. With the game as it was, and the delta that was merged into the tree since,
 * only what the delta names is read: every other market and selection stays the same object.
 */
export class GameReader extends ItemReader {
  readGame(
    map: JsonMap,
    id: number,
    place: GamePlace,
    previous?: GameModel,
    delta?: Changes,
  ): GameModel {
    const isSamePlace = previous?.fields.competition === place.competition;
    const hasSameFields = previous && delta && isSamePlace && hasOnly(delta, "market");
    const fields = hasSameFields ? previous.fields : readGameFields(map, id, place);
    const markets = this.readBeneath(map, "market", previous?.markets, delta, (market, id) => {
      const known = previous?.markets.find((one) => one.id === id);
      return this.readMarket(market, id, fields.id, known, changesOf(delta, "market", id));
    });
    return new GameModel(fields, markets);
  }

  private readMarket(
    map: JsonMap,
    id: number,
    gameId: number,
    previous?: MarketModel,
    delta?: Changes,
  ): MarketModel {
    const hasSameFields = previous && delta && hasOnly(delta, "event");
    const own = hasSameFields ? previous : readMarketModel(map, id, []);
    const place: EventPlace = { gameId, marketId: id, marketOrder: own.order };
    const known = previous?.order === own.order ? previous.events : undefined;
    const events = this.readBeneath(map, "event", known, delta, (event, id) =>
      readEventModel(event, id, place),
    );
    return { ...own, events };
  }

  /** The items of the level below: all of them, or the known ones with the delta's changes. */
  private readBeneath<Item extends { readonly id: number; readonly order: number }>(
    map: JsonMap,
    level: "market" | "event",
    previous: readonly Item[] | undefined,
    delta: Changes,
    read: ReadItem<Item>,
  ): readonly Item[] {
    if (!previous || !delta || delta[level] === null) return this.readLevel(map[level], read);
    const [items, changes] = [map[level], delta[level]];
    if (!isMap(items) || !isMap(changes)) return previous;
    const keys = Object.keys(changes);
    if (keys.length === 0) return previous;
    const changed = new Set(keys.map(Number));
    const next = keys
      .map((key) => this.read(items, key, read))
      .filter((item) => item !== undefined);
    return [...previous.filter(({ id }) => !changed.has(id)), ...next].sort(compareByOrder);
  }
}

const hasOnly = (delta: JsonMap, level: string) => Object.keys(delta).every((key) => key === level);

function changesOf(delta: Changes, level: string, id: number): Changes {
  const changes = delta?.[level];
  const change = isMap(changes) ? changes[id] : undefined;
  return isMap(change) ? change : undefined;
}
