import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean, asNumber, toText } from "@/core/parsing/singleValues";
import { type BetslipSelection, createSelection } from "../BetslipSelection";

/** Requests outcomes that the backend chooses, for picks that can't be bet on alone. */
export const fakeMarketsRequest: Command = {
  command: "get_fake_markets",
  params: {},
  rid: "GET_FAKE_MARKETS",
};

export const readFakeSelections = (answer: CustomCorvexAnswer): readonly BetslipSelection[] =>
  (readJsonPath(answer, ["details"], "list") ?? []).filter(isJsonObject).map(readFakeSelection);

function readFakeSelection(raw: JsonObject): BetslipSelection {
  const eventId = numberOf(raw.SelectionId);
  const price = new Decimal(numberOf(raw.SelectionPrice, 1));
  return {
    // The answer has no game id. The outcome's negative id stands in for it, so that each outcome counts
    // as a game of its own.
    ...createSelection({ eventId, gameId: -eventId, price: 0 }),
    eventType: "fake",
    // The outcome can't be subscribed to, so all its data are set here.
    isLoaded: true,
    price,
    newPrice: price,
    marketId: numberOf(raw.MarketId),
    competitionId: numberOf(raw.CompetitionId),
    isLive: asBoolean(raw.IsLive) ?? false,
    marketName: toText(raw.MarketName),
    name: toText(raw.SelectionName),
    team1Name: toText(raw.Team1Name),
    team2Name: toText(raw.Team2Name),
  };
}

const numberOf = (raw: Json | undefined, fallback = -1): number => asNumber(raw) ?? fallback;
