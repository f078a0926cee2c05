/*
 * Asks the backend which of a set of outcomes are still on offer, and flattens the nested answer
 * into a lookup by event id. The request filters by game, market and event ids, and the reader
 * walks the answer through the same three levels. Callers compare their outcomes with the keys of
 * the map: an id that is absent isn't on offer.
 */
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean } from "@/core/parsing/singleValues";
import { readNumber } from "@/core/sport/readValue";
import type { TappedOutcome } from "../BetslipSelection";

type Place = Pick<TappedOutcome, "eventId" | "marketId" | "gameId">;

/** Requests the games of these outcomes, to see which can still be bet on. */
export function requestGamesInBooking(outcomes: readonly Place[]): Command {
  const oneOf = (ids: readonly number[]) => ({ id: { "@in": [...new Set(ids)] } });
  // Outcomes without a market id add nothing here. If only 2 of 3 have one, the lengths differ and
  // the market filter is left out: it would otherwise exclude the third outcome's market.
  const marketIds = outcomes.flatMap(({ marketId }) => marketId ?? []);
  return {
    command: "get",
    params: {
      source: "betting",
      what: { game: ["id", "is_blocked"], market: ["id"], event: ["id", "price"] },
      where: {
        game: oneOf(outcomes.map(({ gameId }) => gameId)),
        ...(marketIds.length === outcomes.length && { market: oneOf(marketIds) }),
        event: oneOf(outcomes.map(({ eventId }) => eventId)),
      },
    },
    rid: "CHECK_GAMES_IN_BOOKING",
  };
}

interface Options {
  /** Games that take no bets at the moment don't count. */
  readonly withoutBlocked?: boolean;
}

/** The outcomes that can still be bet on, by id, with their current prices. */
export function readOfferedOutcomes(
  data: JsonObject,
  { withoutBlocked = false }: Options = {},
): ReadonlyMap<number, TappedOutcome> {
  const offered = new Map<number, TappedOutcome>();
  for (const game of mapsIn(data, "game")) {
    // Anything but a definite false skips the game, so an unknown state counts as blocked.
    if (withoutBlocked && asBoolean(game.is_blocked) !== false) continue;
    for (const market of mapsIn(game, "market")) {
      for (const event of mapsIn(market, "event")) {
        const eventId = readNumber(event.id);
        offered.set(eventId, {
          eventId,
          marketId: readNumber(market.id),
          gameId: readNumber(game.id),
          price: readNumber(event.price),
        });
      }
    }
  }
  return offered;
}

/**
 * A level that is missing or isn't an object gives an empty list, so the loops above pass over it.
 */
function mapsIn(raw: Json | undefined, level: string): readonly JsonObject[] {
  const items = isJsonObject(raw) ? raw[level] : undefined;
  return Object.values(isJsonObject(items) ? items : {}).filter(isJsonObject);
}
