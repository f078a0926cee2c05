import { isMap } from "@/core/backend/isMap";
import { keepTrying } from "@/core/backend/keepTrying";
import type { Json } from "@/core/backend/protocol";
import type { EventModel } from "@/core/sport/EventModel";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { type GameModel, snakeCaseKeys } from "@/core/sport/GameModel";
import { buildWinnerGamesRequest } from "@/core/sport/queries/buildWinnerGamesRequest";

/** What most players bet on in a game. */
export interface PopularBet {
  readonly gameId: number;
  /** How many of a hundred bets on the game. */
  readonly percentage: number;
  /** Both empty where the backend doesn't say. */
  readonly marketName: string;
  readonly eventName: string;
}

const popularBetsRequest = { command: "get_popular_bets", rid: "SUBS_POPULAR_BETS" };

/** The bets that most players place before the games begin, and these games. */
export class PrematchPopularBetsController extends GameListSubscription {
  private bets: ReadonlyMap<number, PopularBet> = new Map();

  start() {
    this.own(keepTrying(this));
    this.open({
      question: () => popularBetsRequest,
      request: ({ details }) => {
        const found = Array.isArray(details) ? details.flatMap(readPopularBet) : [];
        // Of several bets on one game the first counts.
        const bets = new Map([...found].reverse().map((bet) => [bet.gameId, bet]));
        // The games shown so far stay until the new ones come, if they do, and need theirs.
        this.bets = new Map([...this.bets, ...bets]);
        return buildWinnerGamesRequest("SUBS_PREMATCH_POPULAR_BETS_GAMES", [...bets.keys()]);
      },
    });
  }

  /** What is popular in this game; the same object until the bets are asked for anew. */
  findBet(gameId: number): PopularBet | undefined {
    return this.bets.get(gameId);
  }
}

/** The outcome of which a popular bet speaks: the backend only names it. */
export function findPopularOutcome(
  { markets }: GameModel,
  { eventName }: PopularBet,
): EventModel | undefined {
  const wanted = eventName.trim();
  if (wanted === "") return undefined;
  return markets.flatMap(({ events }) => events).find(({ name }) => name.trim() === wanted);
}

/** What names no game is left out. */
function readPopularBet(found: Json): readonly PopularBet[] {
  const bet = isMap(found) ? snakeCaseKeys(found) : {};
  const { match_id: gameId, percentage, market_name, event_name } = bet;
  if (typeof gameId !== "number") return [];
  return [
    {
      gameId,
      percentage: typeof percentage === "number" ? percentage : 0,
      marketName: typeof market_name === "string" ? market_name : "",
      eventName: typeof event_name === "string" ? event_name : "",
    },
  ];
}
