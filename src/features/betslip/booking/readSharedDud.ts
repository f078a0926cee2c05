/*
 * Turns the backend's description of a placed bet into a card of the slip. The price of the whole
 * bet decides whether its selections count as starting prices, while each selection's own price,
 * state and end time decide whether it is broken. The end time is compared with the clock once,
 * during reading, so a card that is kept doesn't become broken by itself.
 */
import type { JsonMap } from "@/core/backend/protocol";
import { readAmount } from "@/core/formats/readAmount";
import { readList, readMap, readNumber, readOptional, readText } from "@/core/sport/readValue";
import { type BetslipSelection, createSelection } from "../BetslipSelection";
import { createCard, type DudCard } from "../cards/DudCard";
import { findDudType } from "../cards/dudTypes";

/** The price of a bet whose prices are made when the race starts. */
const startingPrice = -1;

/** A placed bet, as the backend tells of it. Outcomes that nobody can bet on any more are broken. */
export function readSharedDud({ TypeId, Price, SelectionList }: JsonMap): DudCard {
  const odds = readNumber(Price);
  const eventType = odds === startingPrice ? "startingPrice" : "regular";
  const selections = readList(SelectionList)
    .map(readMap)
    .map((selection) => readSelection(selection, eventType));
  // Odds of 0 or -1 aren't real odds, so the card then gets no `placedOdds`. An unknown type id
  // gives a single.
  return {
    ...createCard(findDudType(readNumber(TypeId)) ?? "single", selections),
    placedOdds: odds > 0 ? readAmount(odds) : undefined,
  };
}

function readSelection(
  selection: JsonMap,
  eventType: BetslipSelection["eventType"],
): BetslipSelection {
  const price = readNumber(selection.Price);
  return {
    ...createSelection({
      eventId: readNumber(selection.SelectionId),
      gameId: readNumber(selection.MatchId),
      marketId: readOptional(selection.MarketId, readNumber),
      price,
      eventType,
    }),
    name: readText(selection.DisplaySelectionName),
    marketName: readText(selection.DisplayMarketName),
    team1Name: readText(selection.HomeTeamName),
    team2Name: readText(selection.AwayTeamName),
    sportId: readOptional(selection.SportId, readNumber),
    startTime: readStart(selection.StartTime),
    isLoaded: true,
    broken: price === 0 || isResulted(selection) || hasEnded(selection),
  };
}

/** Returned, lost and won, whole or in part. */
const isResulted = ({ State }: JsonMap) => readNumber(State) >= 2 && readNumber(State) <= 6;

const hasEnded = ({ EndTime }: JsonMap) => {
  const end = readOptional(EndTime, readNumber);
  // The end is in seconds and the clock in milliseconds, hence the factor. Without an end time the
  // game counts as still running.
  return end !== undefined && end * 1000 <= Date.now();
};

function readStart(found: JsonMap[string]): number | undefined {
  const start = Date.parse(readText(found));
  // Parsing gives milliseconds, the slip gets seconds: 60000 becomes 60. Text that isn't a date
  // gives NaN, which must not get into the slip as a time.
  return Number.isNaN(start) ? undefined : Math.round(start / 1000);
}
