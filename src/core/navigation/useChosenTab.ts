import { useEffect } from "react";
import { useNotifier } from "../state/useNotifier";
import { type NavigationValueNotifierType, navigationValues } from "./navigationValues";

/**
 * Which tab was chosen for a page, there or anywhere else. It's forgotten when the page closes: the next
 * visit begins with the first one, or with the one that a link has named meanwhile.
 */
export function useChosenTab(page: NavigationValueNotifierType) {
  const value = useNotifier(navigationValues, (values) => values.read(page));
  useEffect(
    () => () => {
      if (navigationValues.read(page) === value) navigationValues.setValue(page);
    },
    [page, value],
  );
  return value;
}
