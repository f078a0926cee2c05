import type { Command, Json } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, asNumber, asText } from "@/core/parsing/singleValues";
import type { EventModel } from "@/core/sport/EventModel";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { type GameModel, snakeCaseKeys } from "@/core/sport/GameModel";
import { winnerMarketCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

/** The most popular bet on a game. */
export interface PopularBet {
  readonly gameId: number;
  /** The share of players who have bet on it. */
  readonly percentage: number;
  /** Both are empty if the backend doesn't send them. */
  readonly marketName: string;
  readonly eventName: string;
}

const popularBetsRequest = { command: "get_popular_bets", rid: "SUBS_POPULAR_BETS" };

/** The most popular bets on upcoming games, with their games. */
export class PrematchPopularBetsController extends GameListSubscription {
  private bets: ReadonlyMap<number, PopularBet> = new Map();

  start() {
    this.own(retryWithBackoff(this));
    this.open({
      lookup: () => popularBetsRequest,
      request: ({ details }) => {
        const found = Array.isArray(details) ? details.flatMap(readPopularBet) : [];
        // If there are several bets on a game, the first one is used.
        const bets = new Map([...found].reverse().map((bet) => [bet.gameId, bet]));
        // The former bets stay, since their games are shown until the new ones have loaded.
        this.bets = new Map([...this.bets, ...bets]);
        return bets.size > 0 ? buildGamesRequest([...bets.values()]) : undefined;
      },
    });
  }

  /** The popular bet on this game. The same object until the next reload. */
  findBet(gameId: number): PopularBet | undefined {
    return this.bets.get(gameId);
  }
}

/** Loads the games with their winner market and the markets of the popular bets. */
const buildGamesRequest = (bets: readonly PopularBet[]): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: sportTreeQueryFields,
    where: {
      game: { id: { "@in": bets.map(({ gameId }) => gameId).sort((a, b) => a - b) } },
      market: {
        "@or": [
          winnerMarketCondition,
          // Names may have surrounding spaces here, and may or may not have them in the game's data.
          {
            name: {
              "@in": [...new Set(bets.flatMap(({ marketName: name }) => [name, name.trim()]))],
            },
          },
        ],
      },
    },
  },
  rid: "SUBS_PREMATCH_POPULAR_BETS_GAMES",
});

/**
 * Finds the outcome of a popular bet by name, since the backend sends no id. Returns `undefined` for
 * totals and handicaps: all their lines have the same names, so we can't know which one is meant, even
 * if only one is left.
 */
export function findPopularOutcome(
  { markets }: GameModel,
  { marketName, eventName }: PopularBet,
): EventModel | undefined {
  if (eventName === "") return undefined;
  const [found, ...others] = markets
    .filter(({ name }) => name.trim() === marketName.trim())
    .flatMap(({ events, base }) =>
      events
        .filter(({ name }) => name.trim() === eventName)
        // Either the outcome or its market has the handicap or total.
        .map((event) => ({ event, base: event.base ?? base })),
    );
  return others.length === 0 && found?.base === undefined ? found?.event : undefined;
}

/** Returns an empty list if there is no game id. */
function readPopularBet(raw: Json): readonly PopularBet[] {
  const bet = isJsonObject(raw) ? snakeCaseKeys(raw) : {};
  const gameId = asInteger(bet.match_id);
  if (gameId === undefined) return [];
  return [
    {
      gameId,
      percentage: asNumber(bet.percentage) ?? 0,
      marketName: asText(bet.market_name) ?? "",
      eventName: asText(bet.event_name)?.trim() ?? "",
    },
  ];
}
