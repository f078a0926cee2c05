import { useCallback } from "react";
import { type NavigationValueNotifierType, navigationValues } from "./navigationValues";
import { useChosenTab } from "./useChosenTab";

/**
 * The index of a page's selected tab, and a setter. Links and other pages can set it, too, before the
 * page is open or while it is.
 */
export function useTabIndex(page: NavigationValueNotifierType, tabCount: number) {
  const { index = 0 } = useChosenTab(page);
  const select = useCallback(
    (next: number) => navigationValues.setValue(page, { index: next }),
    [page],
  );
  return [index < tabCount ? index : 0, select] as const;
}
