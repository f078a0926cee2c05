import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asInteger, asNumber } from "@/core/parsing/singleValues";
import { type EventModel, readEventModel } from "@/core/sport/EventModel";
import { readObject } from "@/core/sport/readValue";
import type { DudBuilderPick } from "./DudBuilderPick";

/** Requests the combined price of these outcomes of one game. */
export const buildOddsRequest = (gameId: number, picks: readonly DudBuilderPick[]): Command => ({
  command: "get_dud_builder_odds",
  params: { selections: picks },
  rid: `get_bb_odds_${gameId}`,
});

/** The backend's answer on whether outcomes can be combined. */
interface Verdict {
  /** 0: they can't be combined. */
  readonly odds: Decimal;
  /** The outcomes that can't be combined with the others. */
  readonly rejectedIds: readonly number[];
}

/** Returns `undefined` if the answer holds no verdict. */
export function readVerdict(answer: CustomCorvexAnswer): Verdict | undefined {
  const result = readJsonPath(answer, ["result"], "any") ?? 0;
  if (asNumber(result) !== 0) return undefined;
  const listOf = (name: string) => readJsonPath(answer, ["details", name], "list") ?? [];
  const rejectedIds = listOf("RejectedIds").flatMap((id) => asInteger(id) ?? []);
  const [match] = listOf("OddsPerMatch");
  const ofMatch = isJsonObject(match) ? asNumber(match.Odd) : undefined;
  const odds = ofMatch ?? readJsonPath(answer, ["details", "TotalOdd"], "number");
  if (odds !== undefined) return { odds: new Decimal(odds), rejectedIds };
  return rejectedIds.length > 0 ? { odds: new Decimal(0), rejectedIds } : undefined;
}

/**
 * Requests the fields by which the bet builder identifies outcomes, for outcomes picked on pages that
 * don't have these fields.
 */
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

export const readDetails = (data: JsonObject): readonly EventModel[] =>
  childrenOf(data, "game")
    .flatMap((game) => childrenOf(game, "market"))
    .flatMap((market) => childrenOf(market, "event"))
    .map((event) => readEventModel(event, Number(event.id), nowhere));

const nowhere = { gameId: 0, marketId: 0, marketOrder: 0 };

const childrenOf = (item: JsonObject, level: string): readonly JsonObject[] =>
  Object.values(readObject(item[level])).map(readObject);
