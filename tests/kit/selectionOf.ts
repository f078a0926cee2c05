import { type BetslipSelection, createSelection } from "@/features/betslip/BetslipSelection";

export interface SelectionFields extends Partial<Omit<BetslipSelection, "price">> {
  readonly price?: number;
}

/** A picked outcome with complete data, by default in a game of its own. */
export const selectionOf = (
  eventId: number,
  { price = 2, ...more }: SelectionFields = {},
): BetslipSelection => ({
  ...createSelection({ eventId, gameId: eventId, price }),
  pickId: eventId,
  isLoaded: true,
  ...more,
});
