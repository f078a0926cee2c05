import { Decimal } from "decimal.js";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { siteConfig } from "@/core/config/siteConfig";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { returnToPage } from "@/core/navigation/returnTo";
import { eventTypeFor } from "@/core/sport/EventModel";
import type { BetslipController } from "@/features/betslip/BetslipController";
import type { TappedOutcome } from "@/features/betslip/BetslipSelection";

/** Bets the same once more, or changes the placed bet. */
export type DudCardActionMode = "repeat" | "edit";

export function canRepeatDud({ hasUnsettledSelection, isOnHold, selections }: DudRecord): boolean {
  return (
    siteConfig().bettingOptions.repeatDud.enabled &&
    hasUnsettledSelection &&
    !isOnHold &&
    !selections.some(({ isCalculated }) => isCalculated)
  );
}

/** What the bet is worth pays for the one that replaces it. */
export const isEditDudAvailable = ({ isOpen, cashOut }: DudRecord): boolean =>
  siteConfig().bettingOptions.bettingModes.editDud.enabled && isOpen && cashOut?.gt(0) === true;

/** Puts what is left of a placed bet in the place of all that is in the slip, and shows the slip. */
export function loadDudIntoBetslip(
  { booking, edited }: BetslipController,
  { id, cashOut = new Decimal(0), selections }: DudRecord,
  mode: DudCardActionMode,
) {
  // The slip may be open: then it shows the player's bets beside its own.
  if (!returnToPage("ExpandedCouponPage")) closeDrawerAndPopToRoot();
  const open = selections.filter(({ status }) => status === "notResulted");
  booking.filler.fill(open.map(toOutcome), true);
  if (mode === "edit") {
    const eventIds = selections.map(({ selectionId }) => selectionId);
    edited.begin({ dudId: id, cashOutAmount: cashOut, eventIds });
  }
  booking.filler.showSlip();
}

function toOutcome(selection: DudRecordSelection): TappedOutcome {
  const { selectionId, gameId, eventName, marketName, spEnabled } = selection;
  const price = selection.coefficient.toNumber();
  return {
    eventId: selectionId,
    gameId,
    price,
    eventType: eventTypeFor(eventName, spEnabled, price),
    name: eventName,
    marketName,
    team1Name: selection.team1,
    team2Name: selection.team2,
    startTime: selection.gameStartDate,
    sportId: selection.sportId,
  };
}
