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

function readFakeSelection(found: JsonObject): BetslipSelection {
  const eventId = numberOf(found.SelectionId);
  const price = new Decimal(numberOf(found.SelectionPrice, 1));
  return {
    // Its game has no id: there's no page of it.
    ...createSelection({ eventId, gameId: -eventId, price: 0 }),
    eventType: "fake",
    // Nobody subscribes to it: this is all that will be known.
    isLoaded: true,
    price,
    newPrice: price,
    marketId: numberOf(found.MarketId),
    competitionId: numberOf(found.CompetitionId),
    isLive: asBoolean(found.IsLive) ?? false,
    marketName: toText(found.MarketName),
    name: toText(found.SelectionName),
    team1Name: toText(found.Team1Name),
    team2Name: toText(found.Team2Name),
  };
}

const numberOf = (found: Json | undefined, fallback = -1): number => asNumber(found) ?? fallback;
