import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { closeMainDrawer } from "@/core/navigation/closeDrawerAndPopToRoot";
import { offerMyBets } from "@/core/navigation/openMyBetsPage";
import { navigator } from "@/core/navigation/openPage";
import { returnToRoute } from "@/core/navigation/returnTo";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { combineDisposers } from "@/core/state/combineDisposers";
import { useController } from "@/core/state/useController";
import { MyBetsController } from "../MyBetsController";

/** Keeps the bets current for the page that shows them, and lets others lead the player back to it. */
export function useShownBets() {
  const myBets = useController(MyBetsController);
  const visibility = useViewVisibility();
  const navigation = useContext(NavigationContext);
  const routeKey = useContext(NavigationRouteContext)?.key;

  useEffect(() => myBets.show(), [myBets]);

  // On another tab or page the player may have placed more of them.
  useEffect(() => {
    const followBets = () => {
      myBets.reload();
      let wasAway = false;
      return combineDisposers(
        myBets.awaitPlacedBets(),
        navigation?.addListener("blur", () => {
          wasAway = navigator.getCurrentRoute()?.name === "page";
        }),
        navigation?.addListener("focus", () => wasAway && myBets.reload()),
      );
    };
    return visibility.whileShown(followBets);
  }, [myBets, visibility, navigation]);

  useEffect(() => {
    if (routeKey === undefined) return;
    const lead = () => {
      closeMainDrawer();
      returnToRoute(routeKey);
      // The player comes for a certain bet, which the filter may leave out.
      if (myBets.filter) myBets.applyFilter(undefined);
    };
    return visibility.whileShown(() => offerMyBets(lead));
  }, [myBets, visibility, routeKey]);
}
