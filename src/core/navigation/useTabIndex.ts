import { useCallback } from "react";
import { type NavigationValueNotifierType, navigationValues } from "./navigationValues";
import { useChosenTab } from "./useChosenTab";

/**
 * Which of its tabs a page shows, and what chooses another. Links and other pages can choose it, too,
 * before the page is open or while it is.
 */
export function useTabIndex(page: NavigationValueNotifierType, tabCount: number) {
  const { index = 0 } = useChosenTab(page);
  const select = useCallback(
    (next: number) => navigationValues.setValue(page, { index: next }),
    [page],
  );
  return [index < tabCount ? index : 0, select] as const;
}
