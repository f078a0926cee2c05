import { type BetslipSelection, createSelection } from "@/features/betslip/BetslipSelection";

export interface SelectionFields extends Partial<Omit<BetslipSelection, "price">> {
  readonly price?: number;
}

/** A picked outcome that the backend has told of, in a game of its own unless told otherwise. */
export const selectionOf = (
  eventId: number,
  { price = 2, ...more }: SelectionFields = {},
): BetslipSelection => ({
  ...createSelection({ eventId, gameId: eventId, price }),
  pickId: eventId,
  isLoaded: true,
  ...more,
});
