import { mainTabs } from "@/core/navigation/MainTabsService";
import type { PageName } from "@/core/navigation/pages";
import { loadAhead } from "@/page_frame/useLoaded";
import { mainTabRows } from "@/shell/main_navigation/mainTabRows";
import { routes } from "../routes";

/**
 * Loads the code of the first pages, so that they render at once. What fails is loaded again when it
 * opens.
 */
export async function loadFirstPages() {
  const names: readonly PageName[] = ["MainNavigationPage", mainTabRows[mainTabs.current].page];
  await Promise.allSettled(names.map((name) => loadAhead(routes[name])));
}
