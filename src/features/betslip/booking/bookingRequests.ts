import type { Command, JsonObject } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { readAmount } from "@/core/formats/readAmount";
import { selectionOdds } from "../BetslipSelection";
import type { DudCard } from "../cards/DudCard";

/** Stores these bets in the backend for others to find. */
export const buildBookingRequest = (cards: readonly DudCard[]): Command => ({
  command: "create_dud_book_v2",
  params: { bets: cards.map(describeBet) },
  rid: "CREATE_DUD_BOOK",
});

function describeBet({ type, selections, stake, matchOdds }: DudCard): JsonObject {
  // A bet from the bet builder is booked as a multiple.
  const { code } = dudTypes[type === "dudBuilder" ? "multiple" : type];
  return {
    DudType: code,
    Selections: selections.map((selection) => {
      const { eventId, gameId } = selection;
      const odds = matchOdds.get(gameId);
      return {
        SelectionId: eventId,
        // -1: a starting price, not known yet.
        Price: (odds ?? selectionOdds(selection))?.toNumber() ?? -1,
        ...(odds && { DudBuilderMatchId: gameId }),
      };
    }),
    Amount: readAmount(stake)?.toNumber() ?? 0,
  };
}

export const buildBookingByIdRequest = (bookingId: number): Command => ({
  command: "get_booking_by_id_v2",
  params: { booking_id: bookingId },
  rid: "GET_BOOKING_BY_ID",
});
