import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { closeMainDrawer } from "@/core/navigation/closeDrawerAndPopToRoot";
import { offerMyBets } from "@/core/navigation/openMyBetsPage";
import { navigator } from "@/core/navigation/openPage";
import { returnToRoute } from "@/core/navigation/returnTo";
import { useController } from "@/core/state/useController";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";
import { MyBetsController } from "../MyBetsController";

/** Keeps the bets current for the page that shows them, and lets others lead the player back to it. */
export function useShownBets() {
  const myBets = useController(MyBetsController);
  const isShown = useIsPageShown();
  const navigation = useContext(NavigationContext);
  const routeKey = useContext(NavigationRouteContext)?.key;

  useEffect(() => myBets.show(), [myBets]);

  // On another tab or page the player may have placed more of them.
  useEffect(() => {
    if (!isShown) return;
    myBets.reload();
    let wasAway = false;
    const ends = [
      navigation?.addListener("blur", () => {
        wasAway = navigator.getCurrentRoute()?.name === "page";
      }),
      navigation?.addListener("focus", () => wasAway && myBets.reload()),
    ];
    return () => {
      for (const end of ends) end?.();
    };
  }, [myBets, isShown, navigation]);

  useEffect(() => {
    if (!isShown || routeKey === undefined) return;
    return offerMyBets(() => {
      closeMainDrawer();
      returnToRoute(routeKey);
      // The player comes for a certain bet, which the filter may leave out.
      if (myBets.filter) myBets.applyFilter(undefined);
    });
  }, [myBets, isShown, routeKey]);
}
