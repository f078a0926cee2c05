import { Decimal } from "decimal.js";
import { changeModes } from "@/features/settings/UserSettingsController";
import type { BetslipSelection } from "../../BetslipSelection";
import { amountToPay, type DudCard, isCardValid, totalStake } from "../../cards/DudCard";
import type { EditDudState } from "../../EditedBet";

/** The consequences of a tap on the button that places the cards. */
export interface PlacementAhead {
  /** Whether the tap accepts prices that the player hasn't agreed to yet. */
  readonly hasNewPrices: boolean;
  /** What the bets take from the player's balances. */
  readonly cost: Decimal;
}

export function describePlacement(cards: readonly DudCard[], oddsMode: number): PlacementAhead {
  const placed = cards.filter(isCardValid);
  return {
    hasNewPrices: placed.some(({ selections }) =>
      selections.some((selection) => needsConsent(selection, oddsMode)),
    ),
    cost: placed.reduce((sum, card) => sum.plus(amountToPay(card)), new Decimal(0)),
  };
}

function needsConsent({ eventType, price, newPrice }: BetslipSelection, oddsMode: number): boolean {
  if (eventType !== "regular" || !price || !newPrice || oddsMode === changeModes.acceptAny) {
    return false;
  }
  return oddsMode === changeModes.acceptHigher ? newPrice.lt(price) : !newPrice.eq(price);
}

/** Whether the player has changed anything yet about the placed bet that was loaded into the slip. */
export function isBetChanged(
  cards: readonly DudCard[],
  { cashOutAmount, eventIds, systemSize }: EditDudState,
) {
  if (!cashOutAmount.gt(0)) return false;
  const picked = new Set(cards.flatMap(({ selections }) => selections.map((one) => one.eventId)));
  const hasSameEvents = picked.size === eventIds.length && eventIds.every((id) => picked.has(id));
  const isResized = ({ type, minSize }: DudCard) => type === "system" && minSize !== systemSize;
  return !hasSameEvents || cards.some((card) => totalStake(card).gt(0) || isResized(card));
}
