import { useCallback } from "react";
import { useNotifier } from "../state/useNotifier";
import { type NavigationValueNotifierType, navigationValues } from "./navigationValues";

/**
 * Which of its tabs a page shows, and what chooses another. Links and other pages can choose it, too,
 * before the page is open or while it is.
 */
export function useTabIndex(page: NavigationValueNotifierType, tabCount: number) {
  const { index = 0 } = useNotifier(navigationValues, (values) => values.read(page));
  const select = useCallback(
    (next: number) => navigationValues.setValue(page, { index: next }),
    [page],
  );
  return [index < tabCount ? index : 0, select] as const;
}
