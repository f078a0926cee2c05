import type { Command, JsonObject } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { readAmount } from "@/core/formats/readAmount";
import { selectionOdds } from "../BetslipSelection";
import type { DudCard } from "../cards/DudCard";

/** Has the backend keep these bets for others to find. */
export const buildBookingRequest = (cards: readonly DudCard[]): Command => ({
  command: "create_dud_book_v2",
  params: { bets: cards.map(describeBet) },
  rid: "CREATE_DUD_BOOK",
});

function describeBet({ type, selections, stake, matchOdds }: DudCard): JsonObject {
  // What the bet builder has combined is a multiple to others.
  const { code } = dudTypes[type === "dudBuilder" ? "multiple" : type];
  return {
    DudType: code,
    Selections: selections.map((selection) => {
      const { eventId, gameId } = selection;
      const odds = matchOdds.get(gameId);
      return {
        SelectionId: eventId,
        // -1: the price is made later.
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
