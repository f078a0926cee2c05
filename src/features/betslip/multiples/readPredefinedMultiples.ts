/*
 * Turns the backend's list of multiples into cards sorted by their order, with ties broken by id.
 * Each item is read on its own, so one that fails doesn't affect the others. The cards have no
 * stake or prices yet: the controller adds both.
 */
import { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { findDudType } from "@/core/bets/dudTypes";
import { plainText } from "@/core/formats/plainText";
import { readAmount } from "@/core/formats/readAmount";
import { mapLenient } from "@/core/parsing/readLenient";
import { readList, readNumber, readObject, readOptional, readText } from "@/core/sport/readValue";
import { createSelection } from "../BetslipSelection";
import { createCard, type DudCard } from "../cards/DudCard";

/** Value of `BonusType`. From this one on, the bonus is a share of the profit. */
const firstOnProfit = 2;

/** The multiples of the day in their order. Unreadable ones are left out. */
export const readPredefinedMultiples = (details: Json | undefined): readonly DudCard[] =>
  [
    ...mapLenient(
      readList(details),
      (item) => readMultiple(readObject(item)),
      "multiple of the day",
    ),
  ]
    .sort((one, other) => one.order - other.order || one.card.id.localeCompare(other.card.id))
    .map(({ card }) => card);

/**
 * Selections are read strictly, so one unreadable selection drops the whole multiple. Both sizes
 * equal the number of selections, which leaves a single combination of all of them. An unknown bet
 * type becomes a multiple, and an unreadable percentage a bonus of 0.
 */
function readMultiple(item: JsonObject) {
  const id = readText(item.Id);
  const selections = readList(item.Selections).map(readObject).map(readSelection);
  return {
    order: readNumber(item.Order),
    card: {
      ...createCard(findDudType(readNumber(item.DudType)) ?? "multiple", selections),
      id,
      minSize: selections.length,
      maxSize: selections.length,
      predefinedMultiple: {
        id,
        name: readOptional(item.Name, (name) => plainText(readText(name))),
        bonusPercent: readAmount(readNumber(item.BonusPercent)) ?? new Decimal(0),
        isBonusOnProfit: readNumber(item.BonusType) >= firstOnProfit,
      },
    },
  };
}

/**
 * The market and the sport may be missing, the event and the game may not.
 */
const readSelection = ({ SelectionId, MatchId, MarketId, SportId }: JsonObject) => ({
  ...createSelection({
    eventId: readNumber(SelectionId),
    gameId: readNumber(MatchId),
    marketId: readOptional(MarketId, readNumber),
    // The price comes with the subscription.
    price: 0,
  }),
  sportId: readOptional(SportId, readNumber),
});
