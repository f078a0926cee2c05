import { useEffect } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { usePageSight } from "@/core/navigation/PageSight";
import { useController } from "@/core/state/useController";
import type { SportListMode } from "../lists/liveRequests";
import { SportFilterController } from "../lists/SportFilterController";
import type { SportListKind } from "../lists/SportFilterState";

const pageViews = { live: "Live_PageView", prematch: "Prematch_PageView" };

/** While this list is shown, the filter speaks of it. */
export function useListKind(mode: SportListMode, kind: SportListKind) {
  const filter = useController(SportFilterController);
  const sight = usePageSight();
  useEffect(() => sight.whileShown(() => filter.setListKind(kind)), [filter, sight, kind]);
  useEffect(() => {
    if (mode !== "sport") return;
    logAnalyticsEvent(`dud_screen_view_${kind}`);
    logMetaAppEvent(pageViews[kind]);
  }, [mode, kind]);
}
