import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { closeMainDrawer } from "@/core/navigation/closeDrawerAndPopToRoot";
import { offerMyBets } from "@/core/navigation/openMyBetsPage";
import { navigator } from "@/core/navigation/openPage";
import { usePageSight } from "@/core/navigation/PageSight";
import { returnToRoute } from "@/core/navigation/returnTo";
import { combineDisposers } from "@/core/state/combineDisposers";
import { useController } from "@/core/state/useController";
import { MyBetsController } from "../MyBetsController";

/** Keeps the bets current for the page that shows them, and lets others lead the player back to it. */
export function useShownBets() {
  const myBets = useController(MyBetsController);
  const sight = usePageSight();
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
    return sight.whileShown(followBets);
  }, [myBets, sight, navigation]);

  useEffect(() => {
    if (routeKey === undefined) return;
    const lead = () => {
      closeMainDrawer();
      returnToRoute(routeKey);
      // The player comes for a certain bet, which the filter may leave out.
      if (myBets.filter) myBets.applyFilter(undefined);
    };
    return sight.whileShown(() => offerMyBets(lead));
  }, [myBets, sight, routeKey]);
}
