/*
 * Turns the backend's details of a booking into typed bets with their stakes and outcome ids.
 * Details that aren't an object give an empty booking instead of an error, and a type code that
 * isn't known makes the bet a single.
 */
import type { Decimal } from "decimal.js";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { findDudType } from "@/core/bets/dudTypes";
import type { DudType } from "@/core/config/couponTabs";
import { readAmount } from "@/core/formats/readAmount";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { readList, readNumber, readObject } from "@/core/sport/readValue";
import type { TappedOutcome } from "../BetslipSelection";

interface BookedBet {
  readonly type: DudType;
  /**
   * May be absent: `enterBooking` then leaves the cards of this bet as they are.
   */
  readonly stake?: Decimal;
  /**
   * Ids alone: the booking passes on no prices.
   */
  readonly outcomes: readonly Pick<TappedOutcome, "eventId" | "marketId" | "gameId">[];
}

export type BookingModel = readonly BookedBet[];

/** Throws if the bets can't be read. */
export const readBooking = (details: Json | undefined): BookingModel =>
  (isJsonObject(details) ? readList(details.bets) : []).map(readObject).map(readBet);

const readBet = ({ dud_type, amount, selections }: JsonObject): BookedBet => ({
  type: findDudType(readNumber(dud_type)) ?? "single",
  stake: readAmount(readNumber(amount)),
  outcomes: readList(selections)
    .map(readObject)
    .map(({ selection_id, market_id, match_id }) => ({
      eventId: readNumber(selection_id),
      marketId: readNumber(market_id),
      gameId: readNumber(match_id),
    })),
});
