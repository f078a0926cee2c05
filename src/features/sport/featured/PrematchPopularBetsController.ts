import type { Command, Json } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger, asNumber, asText } from "@/core/parsing/singleValues";
import type { EventModel } from "@/core/sport/EventModel";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { type GameModel, snakeCaseKeys } from "@/core/sport/GameModel";
import { winnerMarketCondition } from "@/core/sport/queries/conditions";
import { sportTreeQueryFields } from "@/core/sport/queries/sportTreeQueryFields";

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
    this.own(retryWithBackoff(this));
    this.open({
      lookup: () => popularBetsRequest,
      request: ({ details }) => {
        const found = Array.isArray(details) ? details.flatMap(readPopularBet) : [];
        // Of several bets on one game the first counts.
        const bets = new Map([...found].reverse().map((bet) => [bet.gameId, bet]));
        // The games shown so far stay until the new ones come, if they do, and need theirs.
        this.bets = new Map([...this.bets, ...bets]);
        return bets.size > 0 ? buildGamesRequest([...bets.values()]) : undefined;
      },
    });
  }

  /** What is popular in this game; the same object until the bets are asked for anew. */
  findBet(gameId: number): PopularBet | undefined {
    return this.bets.get(gameId);
  }
}

/** With who wins, and the markets that the bets name. */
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
          // A name that comes with blanks may have them there, too.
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
 * The outcome of which a popular bet speaks: the backend only names it. All lines of a total or a
 * handicap have the same names, and each may close. So nobody knows which one is meant, and none is
 * offered, not even the last one left.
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
        // The line stands with the outcome or with its market.
        .map((event) => ({ event, base: event.base ?? base })),
    );
  return others.length === 0 && found?.base === undefined ? found?.event : undefined;
}

/** What names no game is left out. */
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
