import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentUserId } from "@/core/session/currentUserId";
import type { BetslipSelection } from "../BetslipSelection";
import type { Dud } from "./readPlacedBets";

// The analytics service expects these two fields, though they are for a kind of bet that we don't offer.
const noSpirex = { is_spirex_dud: 0, spirex_dud_place: 0 };

/** The source of outcomes that were picked by swiping cards. */
const swipeCards = "tinder";

const describe = ({ marketId, gameId, sportId, eventId, isRecommended }: BetslipSelection) => ({
  user_id: currentUserId(),
  market_id: marketId ?? -1,
  match_id: gameId,
  sport_id: sportId ?? -1,
  selection_id: eventId,
  ...noSpirex,
  is_recomended: isRecommended ? 1 : 0,
});

/** Call it once the outcome has loaded, not on the tap. */
export const trackSelectionAdded = (selection: BetslipSelection) =>
  logAnalyticsEvent("dud_add_to_coupon", {
    ...describe(selection),
    place: selection.source ?? "",
  });

/** Only for outcomes that the player has removed. */
export function trackSelectionRemoved(selection: BetslipSelection) {
  const { eventId, marketName = "" } = selection;
  logAnalyticsEvent("remove_from_coupon", { event_id: eventId, event_name: marketName });
  logAnalyticsEvent("dud_remove_from_coupon", describe(selection));
}

/**
 * Call it when the player opens the slip from its bar. Only tracked if the last outcome was picked by
 * swiping cards.
 */
export function trackSlipOpened(selections: readonly BetslipSelection[]) {
  if (selections.at(-1)?.source !== swipeCards) return;
  analyticsTracker.trackClick({
    id: "tinder_events_added_btn",
    name: "Events Added",
    type: "Button",
    group: "betting_tinder",
  });
}

/** Tracks the tap that places the bets. Whether they are accepted is only known later. */
export function trackBetsPlaced(selections: readonly BetslipSelection[]) {
  const swiped = selections.filter(({ source }) => source === swipeCards);
  analyticsTracker.trackDudPlaced(
    selections.map(({ eventId, ...selection }) => ({ selectionId: eventId, ...selection })),
    swiped.map(({ eventId }) => String(eventId)),
  );
}

export function trackBetsAccepted(
  bets: readonly Dud[],
  selections: readonly BetslipSelection[] = [],
) {
  for (const { dudId, type, amount, isSuperDud, eventIds } of bets) {
    const isRecommended = selections.some(
      (selection) => selection.isRecommended && eventIds.includes(selection.eventId),
    );
    logAnalyticsEvent("dud", {
      user_id: currentUserId(),
      dud_id: dudId,
      dud_type_id: type,
      amount,
      currency: currentCurrency(),
      is_superbet: isSuperDud ? 1 : 0,
      is_spirex_dud: 0,
      is_recomended: isRecommended ? 1 : 0,
    });
  }
}

export const trackBetRefused = ({ errorAnalytics }: CustomCorvexAnswer) =>
  logAnalyticsEvent("dud_error", {
    error_text: errorAnalytics,
    // The trailing space is part of the name under which years of analytics data are stored.
    "user_id ": currentUserId(),
  });
