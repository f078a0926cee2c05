import type { LinkingOptions } from "@react-navigation/native";
import type { RouteList } from "@/core/navigation/openPage";

/** Lets the browser's back button lead through the pages. They all have one address. */
export const browserHistory: LinkingOptions<RouteList> | undefined = {
  prefixes: [],
  getPathFromState: () => "/",
  getStateFromPath: () => undefined,
};

// A swipe across a page is the page's own.
document.documentElement.style.overscrollBehaviorX = "none";
