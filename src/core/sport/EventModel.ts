/*
 * Turns one raw selection of the sport tree into a read-only `EventModel`. The id and the
 * `EventPlace` come from the caller, and the rest from the raw fields. Name, price and the
 * starting price flag are read first, because together they decide the selection's `eventType`.
 * Selections without a price history share one empty array.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { asBoolean, asNumber } from "../parsing/singleValues";
import { readBoolean, readList, readNumber, readObject, readOptional, readText } from "./readValue";

/**
 * `eventTypeFor` decides this while the selection is parsed, so a new price only changes the type
 * once the selection is parsed again.
 */
export type EventTypeEnum = "fake" | "favourite" | "regular" | "startingPrice";

/** The direction of the last price change: up 1, down -1, else 0. */
export type PriceMove = 1 | -1 | 0;

export interface PriceHistoryEntry {
  readonly isNonRunner: boolean;
  readonly price: number;
}

/** One selection of a market: what a player bets on. */
export interface EventModel {
  readonly id: number;
  readonly order: number;
  readonly originalOrder: number;
  readonly marketId: number;
  /**
   * Copied from the `EventPlace`, like `marketId` and `gameId`, so the selections of a market
   * whose order changes have to be parsed again.
   */
  readonly marketOrder: number;
  readonly gameId: number;
  readonly status: PriceMove;
  readonly type: string;
  readonly type1: string;
  readonly typeId: number;
  readonly name: string;
  readonly price: number;
  readonly base: number | undefined;
  readonly homeValue: number | undefined;
  readonly awayValue: number | undefined;
  readonly displayColumn: number;
  readonly isNonRunner: boolean;
  readonly isStartingPriceEnabled: boolean;
  readonly isEachWayAllowed: boolean;
  readonly priceHistory: readonly PriceHistoryEntry[];
  readonly eventType: EventTypeEnum;
}

/** The market and game that a selection belongs to. */
export interface EventPlace {
  readonly marketId: number;
  readonly marketOrder: number;
  readonly gameId: number;
}

/**
 * Shared, so parsing a selection without a history twice gives the same reference here, not two
 * empty arrays.
 */
const noHistory: readonly PriceHistoryEntry[] = [];

export function readEventModel(raw: JsonObject, id: number, place: EventPlace): EventModel {
  const name = readText(raw.name);
  // An unreadable price counts as 0: the selection is suspended until it gets one.
  const price = asNumber(raw.price) ?? 0;
  const isStartingPriceEnabled = asBoolean(raw.sp_enabled) ?? false;
  return {
    id,
    order: readNumber(raw.order),
    originalOrder: readNumber(raw.original_order),
    marketId: place.marketId,
    marketOrder: place.marketOrder,
    gameId: place.gameId,
    status: readNumber(raw.status) as PriceMove,
    type: readText(raw.type),
    type1: readText(raw.type_1),
    typeId: readNumber(raw.type_id),
    name,
    price,
    base: readOptional(raw.base, readNumber),
    homeValue: readOptional(raw.home_value, readNumber),
    awayValue: readOptional(raw.away_value, readNumber),
    displayColumn: readNumber(raw.display_column),
    isNonRunner: asBoolean(raw.nonrunner) ?? false,
    isStartingPriceEnabled,
    isEachWayAllowed: readBoolean(raw.ew_allowed),
    priceHistory: raw.extra_info ? readPriceHistory(readObject(raw.extra_info)) : noHistory,
    eventType: eventTypeFor(name, isStartingPriceEnabled, price),
  };
}

/** "Unnamed 2nd Favourite", but no horse called "Court Favourite". */
const favouriteName =
  /^(?=.*favourite)(?:favourite|unnamed|\d+(?:st|nd|rd|th)|first|second|third|[\s().-])+$/i;

/**
 * The name wins over the price: an "Unnamed Favourite" with the starting price enabled and price 0
 * is a "favourite".
 */
export function eventTypeFor(
  name: string,
  isStartingPriceEnabled: boolean,
  price: number,
): EventTypeEnum {
  // The whole name has to consist of the listed words, ordinals and punctuation: "2nd Favourite"
  // passes, while "Court" makes "Court Favourite" fail.
  if (favouriteName.test(name)) return "favourite";
  // With the starting price enabled, price 0 gives "startingPrice" and price 2.5 gives "regular".
  // Without it, price 0 is "regular" too.
  return isStartingPriceEnabled && price <= 0 ? "startingPrice" : "regular";
}

/** A selection in one line, for logs. */
export const describeEvent = (event: EventModel): string =>
  `EventModel{${[
    `id: ${event.id}`,
    `order: ${event.order}`,
    `marketOrder: ${event.marketOrder}`,
    `marketId: ${event.marketId}`,
    `status: ${event.status}`,
    `type: ${event.type}`,
    `type_1: ${event.type1}`,
    `name: ${event.name}`,
    `price: ${event.price}`,
    `base: ${event.base ?? null}`,
    `homeValue: ${event.homeValue ?? null}`,
    `awayValue: ${event.awayValue ?? null}`,
    `displayColumn: ${event.displayColumn}`,
    `gameId: ${event.gameId}`,
    `eventTypeEnum = EventTypeEnum.${event.eventType}`,
  ].join(", ")}}`;

/**
 * The keys start with capitals here, unlike the selection's own fields. `readEventModel` only
 * calls this if there is some `extra_info`.
 */
function readPriceHistory({ PriceHistory }: JsonObject): readonly PriceHistoryEntry[] {
  return readList(PriceHistory).map((entry) => {
    const { IsNonRunner, Price } = readObject(entry);
    return { isNonRunner: readBoolean(IsNonRunner), price: readNumber(Price) };
  });
}

/** Fills an empty cell in a row of selections. */
export const emptyEvent = readEventModel({}, 0, { marketId: 0, marketOrder: 0, gameId: 0 });
