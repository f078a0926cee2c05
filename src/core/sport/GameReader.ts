/*
 * Builds a `GameModel` from raw data, either whole or by replacing only the markets named in a set
 * of changed ids. Both ways go through `readMarket`, which reads a market and then its selections.
 * On an update it hands back the former object of a selection whose values are unchanged.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { hasSameValues } from "@/core/state/hasSameValues";
import { isJsonObject } from "../parsing/isJsonObject";
import { compareByOrder } from "./compareByOrder";
import { readEventModel } from "./EventModel";
import { type GameFields, GameModel } from "./GameModel";
import { ItemReader } from "./ItemReader";
import { type MarketModel, readMarketModel } from "./MarketModel";

/** Parses the games of the backend's sport tree, with their markets. */
export class GameReader extends ItemReader {
  /** A game with all its markets. */
  readGame(raw: JsonObject, fields: GameFields): GameModel {
    const markets = this.readLevel(raw.market, (market, id) =>
      this.readMarket(market, id, fields.id),
    );
    return new GameModel(fields, markets);
  }

  /** Returns the game with its changed markets parsed again. */
  updateMarkets(
    raw: JsonObject,
    { fields, markets }: GameModel,
    changed: ReadonlySet<string>,
  ): GameModel {
    const level = isJsonObject(raw.market) ? raw.market : {};
    const rest = markets.filter(({ id }) => !changed.has(String(id)));
    for (const key of changed) {
      const former = markets.find(({ id }) => id === Number(key));
      const next = this.read(level, key, (market, id) =>
        this.readMarket(market, id, fields.id, former),
      );
      // The former version is already left out of `rest`, so a changed market that yields nothing
      // here disappears from the game.
      if (next) rest.push(next);
    }
    // `filter` has made `rest` a new array, so sorting it doesn't reorder the former game's
    // markets.
    return new GameModel(fields, rest.sort(compareByOrder));
  }

  private readMarket(
    raw: JsonObject,
    id: number,
    gameId: number,
    former?: MarketModel,
  ): MarketModel {
    // Read without its selections first, because the place of each selection needs the market's
    // order.
    const own = readMarketModel(raw, id, []);
    const place = { gameId, marketId: id, marketOrder: own.order };
    const events = this.readLevel(raw.event, (event, id) => {
      const next = readEventModel(event, id, place);
      const known = former?.events.find((one) => one.id === id);
      return known && hasSameValues(known, next) ? known : next;
    });
    return { ...own, events };
  }
}
