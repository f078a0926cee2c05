/*
 * Converts the raw JSON of one market into a `MarketModel`, whose properties are all readonly, so
 * a change means a new object. `readMarketModel` receives the id and the finished events from its
 * caller and reads the remaining fields from `raw`. The nested each-way terms pass through two
 * helpers of their own.
 */
import type { JsonObject } from "@/core/backend/protocol";
import { asBoolean } from "../parsing/singleValues";
import type { EventModel } from "./EventModel";
import { readBoolean, readList, readNumber, readObject, readOptional, readText } from "./readValue";

export interface ManualEachWayTerms {
  readonly partnerId: number | undefined;
  readonly place: number | undefined;
  readonly factor: number | undefined;
}

/** Each-way terms of a race: up to which place a bet pays, and what part of the price. */
export interface EachWayTerms {
  readonly place: number | undefined;
  readonly factor: number | undefined;
  readonly manualTerms: readonly ManualEachWayTerms[] | undefined;
}

export interface MarketModel {
  readonly id: number;
  readonly gameId: number;
  readonly name: string;
  readonly type: string;
  readonly marketType: string;
  readonly order: number;
  readonly groupId: number;
  readonly groupName: string;
  readonly groupOrder: number;
  readonly colCount: number;
  readonly hasCashout: boolean;
  readonly expressId: number | undefined;
  readonly displayKey: string;
  /** The part of the game that the market is about. If the backend sends none, it's the whole match. */
  readonly displaySubKey: string;
  readonly isNew: boolean;
  readonly eachWayTerms: EachWayTerms;
  readonly hasEarlyPayout: boolean;
  readonly isAvailableForBetBuilder: boolean;
  readonly base: number | undefined;
  /**
   * `readMarketModel` cuts the decimals off all three sequences: 2.9 becomes 2, and -2.9 becomes
   * -2.
   */
  readonly sequence: number;
  readonly pointSequence: number;
  readonly additionalSequence: number;
  /** Sorted by their `order`. */
  readonly events: readonly EventModel[];
  /** Rows and columns as the game page shows them; only merged markets have them. */
  readonly eventRows: readonly (readonly EventModel[])[];
}

/**
 * One shared empty array. Markets read here all point to it, so comparing their `eventRows` by
 * reference finds no difference.
 */
const noRows: MarketModel["eventRows"] = [];
/**
 * Shared by markets whose `extra_info` is missing or falsy: users of `eachWayTerms` get an object
 * in any case and only have to check its fields.
 */
const noTerms: EachWayTerms = { place: undefined, factor: undefined, manualTerms: undefined };

/**
 * `events` is stored as it comes, neither copied nor sorted, so the caller has to pass it already
 * sorted by `order`.
 */
export function readMarketModel(
  raw: JsonObject,
  id: number,
  events: readonly EventModel[],
): MarketModel {
  // `!==` binds tighter than `??`, so the cashout number is compared with 0 only if `asBoolean`
  // yields no boolean: 0 then means false, and 2 means true.
  return {
    id,
    gameId: readNumber(raw.gameId),
    name: readText(raw.name),
    type: readText(raw.type),
    marketType: readText(raw.market_type),
    order: readNumber(raw.order),
    groupId: readNumber(raw.group_id),
    groupName: readText(raw.group_name, "SPORT.OTHER_GROUP"),
    groupOrder: readNumber(raw.group_order, 999_999_999),
    colCount: readNumber(raw.col_count),
    hasCashout: asBoolean(raw.cashout) ?? readNumber(raw.cashout) !== 0,
    expressId: readOptional(raw.express_id, readNumber),
    displayKey: readText(raw.display_key),
    displaySubKey: readText(raw.display_sub_key, "MATCH"),
    isNew: readBoolean(raw.is_new),
    eachWayTerms: raw.extra_info ? readEachWayTerms(readObject(raw.extra_info)) : noTerms,
    hasEarlyPayout: readBoolean(raw.has_early_payout),
    isAvailableForBetBuilder: readBoolean(raw.available_for_betbuilder),
    base: readOptional(raw.base, readNumber),
    sequence: Math.trunc(readNumber(raw.sequence)),
    pointSequence: Math.trunc(readNumber(raw.point_sequence)),
    additionalSequence: Math.trunc(readNumber(raw.additional_sequence)),
    events,
    eventRows: noRows,
  };
}

function readEachWayTerms({ EachWayPlace, EachWayK, ManualTerms }: JsonObject): EachWayTerms {
  return {
    place: readOptional(EachWayPlace, readNumber),
    factor: readOptional(EachWayK, readNumber),
    manualTerms: readOptional(ManualTerms, (raw) => readList(raw).map(readManualTerms)),
  };
}

/**
 * The three values are read independently. A missing place or factor stays undefined here and
 * isn't filled in from the general terms.
 */
function readManualTerms(raw: Parameters<typeof readObject>[0]): ManualEachWayTerms {
  const { PartnerId, ManualEachWayPlace, ManualEachWayK } = readObject(raw);
  return {
    partnerId: readOptional(PartnerId, readNumber),
    place: readOptional(ManualEachWayPlace, readNumber),
    factor: readOptional(ManualEachWayK, readNumber),
  };
}
