/*
 * Ties a sport list to the rest of the app: it tells the shared filter controller which kind of
 * list is in view, and logs the page view.
 */
import { useEffect } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { useController } from "@/core/state/useController";
import type { SportListMode } from "../lists/liveRequests";
import { SportFilterController } from "../lists/SportFilterController";
import type { SportListKind } from "../lists/SportFilterState";

const pageViews = { live: "Live_PageView", prematch: "Prematch_PageView" };

/** While this list is visible, the filter page applies to it. */
export function useListKind(mode: SportListMode, kind: SportListKind) {
  const filter = useController(SportFilterController);
  const visibility = useViewVisibility();
  useEffect(
    () => visibility.whileShown(() => filter.setListKind(kind)),
    [filter, visibility, kind],
  );
  // Kept apart from the effect above, so that only a new `mode` or `kind` logs again. Lists in a
  // mode other than "sport" log nothing.
  useEffect(() => {
    if (mode !== "sport") return;
    logAnalyticsEvent(`dud_screen_view_${kind}`);
    logMetaAppEvent(pageViews[kind]);
  }, [mode, kind]);
}
