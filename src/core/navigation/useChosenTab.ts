import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useNotifier } from "../state/useNotifier";
import { type NavigationValueNotifierType, navigationValues } from "./navigationValues";
import { openRoutes } from "./openPage";

/**
 * Which tab was chosen for a page, there or anywhere else. It's forgotten when the page closes: the next
 * visit begins with the first one, or with the one that a link has named meanwhile.
 */
export function useChosenTab(page: NavigationValueNotifierType) {
  const value = useNotifier(navigationValues, (values) => values.read(page));
  const routeKey = useContext(NavigationRouteContext)?.key;
  useEffect(
    () => () => {
      // It may only be drawn anew, in another language.
      const isOpen = routeKey !== undefined && openRoutes().some(({ key }) => key === routeKey);
      if (!isOpen && navigationValues.read(page) === value) navigationValues.setValue(page);
    },
    [page, value, routeKey],
  );
  return value;
}
