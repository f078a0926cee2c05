import { Decimal } from "decimal.js";
import type { DudRecord, DudRecordSelection } from "@/core/bets/DudRecord";
import { dudTypes, isForecast } from "@/core/bets/dudTypes";
import { siteConfig } from "@/core/config/siteConfig";
import { popToRootOrPayment } from "@/core/navigation/closeDrawerAndPopToRoot";
import { returnToPage } from "@/core/navigation/returnTo";
import { eventTypeFor } from "@/core/sport/EventModel";
import type { BetslipController } from "@/features/betslip/BetslipController";
import type { TappedOutcome } from "@/features/betslip/BetslipSelection";
import { findTabOfKind, offeredTabs } from "@/features/betslip/cards/BetslipTabState";
import { containsDudBuilderSelection } from "./DudMarks";
import { isBuilderDud } from "./isBuilderDud";

/** Whether to place the bet again, or to change the placed one. */
export type DudCardActionMode = "repeat" | "edit";

/**
 * Kinds of bets that only betting shops offer. The slip can't place them, and would make a multiple
 * instead.
 */
const shopKinds = (["alphabet", "permedYankee", "permedPatent"] as const).map(
  (type) => dudTypes[type].code,
);

/**
 * Whether the site's slip has this kind of bet. A slip without systems or chains would make a multiple
 * instead.
 */
const isOffered = ({ type, selections }: DudRecord): boolean =>
  type <= dudTypes.multiple.code ||
  findTabOfKind(offeredTabs(selections.length), type) !== undefined;

export function canRepeatDud(bet: DudRecord): boolean {
  const { type, hasUnsettledSelection, isOnHold, selections } = bet;
  return (
    siteConfig().bettingOptions.repeatDud.enabled &&
    !isForecast(type) &&
    isOffered(bet) &&
    hasUnsettledSelection &&
    !isOnHold &&
    !selections.some(({ isCalculated }) => isCalculated)
  );
}

/**
 * The placed bet's cash-out value pays for the changed one. Not available for bets of the bet builder,
 * nor for each-way bets, whose stake on a place would go on the win.
 */
export const isEditDudAvailable = (bet: DudRecord): boolean =>
  siteConfig().bettingOptions.bettingModes.editDud.enabled &&
  !isForecast(bet.type) &&
  !shopKinds.includes(bet.type) &&
  !isBuilderDud(bet) &&
  !containsDudBuilderSelection(bet) &&
  !bet.eachWay &&
  bet.isOpen &&
  bet.cashOut?.gt(0) === true;

/** Replaces the content of the slip with the bet's open outcomes, and shows the slip. */
export function loadDudIntoBetslip(
  { booking, edited, cards }: BetslipController,
  bet: DudRecord,
  mode: DudCardActionMode,
) {
  // If the bet was opened from the slip's tab of placed bets, the slip is still open below this page:
  // returns to it.
  if (!returnToPage("ExpandedCouponPage")) popToRootOrPayment();
  const { id, type, cashOut = new Decimal(0), selections } = bet;
  const open = selections.filter(({ status }) => status === "notResulted");
  if (!booking.filler.fill(open.map(toOutcome), true)) return;
  if (mode === "edit") {
    const eventIds = selections.map(({ selectionId }) => selectionId);
    const state = { dudId: id, cashOutAmount: cashOut, eventIds, systemSize: bet.systemMinCount };
    edited.begin(state, type);
  }
  cards.selectKindOf(bet);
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
