import type { Command, JsonMap } from "@/core/backend/protocol";
import { type EventModel, readEventModel } from "@/core/sport/EventModel";
import { readMap } from "@/core/sport/readValue";
import type { DudBuilderPick } from "./DudBuilderPick";

/** What these outcomes of one game pay together. */
export const buildOddsRequest = (gameId: number, picks: readonly DudBuilderPick[]): Command => ({
  command: "get_dud_builder_odds",
  params: { selections: picks },
  rid: `get_bb_odds_${gameId}`,
});

/** By what the bet builder knows outcomes that were picked where nobody told it. */
export const buildDetailsRequest = (gameId: number, eventIds: readonly number[]): Command => ({
  command: "get",
  params: {
    source: "betting",
    what: {
      game: ["id"],
      market: ["id"],
      event: ["id", "type_id", "type_1", "home_value", "away_value"],
    },
    where: { game: { id: gameId }, event: { id: { "@in": eventIds } } },
    subscribe: false,
  },
  rid: `coupon_bb_auto_meta_${gameId}`,
});

export const readDetails = (data: JsonMap): readonly EventModel[] =>
  childrenOf(data, "game")
    .flatMap((game) => childrenOf(game, "market"))
    .flatMap((market) => childrenOf(market, "event"))
    .map((event) => readEventModel(event, Number(event.id), nowhere));

const nowhere = { gameId: 0, marketId: 0, marketOrder: 0 };

const childrenOf = (item: JsonMap, level: string): readonly JsonMap[] =>
  Object.values(readMap(item[level])).map(readMap);
