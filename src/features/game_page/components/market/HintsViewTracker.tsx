/*
 * Logs one analytics event when the page's game turns out to have hints, which may be some time
 * after the page was opened.
 */
import { useEffect, useRef } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { DudInsightsController } from "@/features/sport/lists/DudInsightsController";

/** Renders nothing. Tracks once for each page that a game with hints was opened. */
export function HintsViewTracker({ page }: { readonly page: GameSubscriptionController }) {
  const fields = useNotifier(page, ({ game }) => game?.fields);
  const hasHints = useController(
    DudInsightsController,
    (all) => fields !== undefined && all.shouldShowDudInsights(fields),
  );
  // A ref keeps its value between renders without causing one. If hints go away and come back, the
  // effect runs again, but this stops a second event. A newly mounted tracker starts at false.
  const isCounted = useRef(false);
  useEffect(() => {
    if (!hasHints || isCounted.current) return;
    isCounted.current = true;
    logAnalyticsEvent("match_open_spirex_dud");
  }, [hasHints]);
  return null;
}
