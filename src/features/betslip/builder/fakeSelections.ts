import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asBoolean, asNumber, toText } from "@/core/parsing/singleValues";
import { type BetslipSelection, createSelection } from "../BetslipSelection";

/** Outcomes that the backend chooses, for those that can't be bet on without some beside them. */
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
    // Its game has no id: there's no page of it.
    ...createSelection({ eventId, gameId: -eventId, price: 0 }),
    eventType: "fake",
    // Nobody subscribes to it: this is all that will be known.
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
