/*
 * Reports a tap in the bottom bar to analytics, as a click that leads from one tab to another.
 */
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { analyticsScreenName, analyticsTitleFor } from "@/core/analytics/analyticsNames";
import type { MainTab } from "@/core/config/mainTabs";

/**
 * `previous` must be the tab that was current before the tap took effect: from `top` to `live`,
 * the id is `bottom_nav_live`, the screen is that of `top` and the destination that of `live`.
 */
export const logBottomNavigationClick = (tab: MainTab, previous: MainTab) =>
  analyticsTracker.trackClick({
    id: `bottom_nav_${tab}`,
    name: analyticsTitleFor(tab),
    type: "Button",
    group: "bottom_navigation_bar",
    screen: { name: analyticsScreenName(previous), version: "1.0" },
    container: {
      id: "main_bottom_navigation",
      type: "bottom_navigation_bar",
      name: "Main Bottom Navigation",
    },
    destination: { id: tab, name: analyticsScreenName(tab), version: "1.0" },
  });
