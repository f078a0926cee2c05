import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useNotifier } from "../state/useNotifier";
import { type NavigationValueNotifierType, navigationValues } from "./navigationValues";
import { openRoutes } from "./openPage";

/**
 * A page's selected tab, chosen by the player, a link or another page. Reset when the page closes: the
 * next visit begins with the first tab, or with one that a link has set meanwhile.
 */
export function useChosenTab(page: NavigationValueNotifierType) {
  const value = useNotifier(navigationValues, (values) => values.read(page));
  const routeKey = useContext(NavigationRouteContext)?.key;
  useEffect(
    () => () => {
      // The page may only have remounted, for another language.
      const isOpen = routeKey !== undefined && openRoutes().some(({ key }) => key === routeKey);
      if (!isOpen && navigationValues.read(page) === value) navigationValues.setValue(page);
    },
    [page, value, routeKey],
  );
  return value;
}
