import { NavigationContext, NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { closeMainDrawer } from "@/core/navigation/closeDrawerAndPopToRoot";
import { registerMyBetsView } from "@/core/navigation/openMyBetsPage";
import { navigator } from "@/core/navigation/openPage";
import { returnToRoute } from "@/core/navigation/returnTo";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { combineDisposers } from "@/core/state/combineDisposers";
import { useController } from "@/core/state/useController";
import { MyBetsController } from "../MyBetsController";

/** For pages that show the bets: keeps them current, and lets other pages return to this one. */
export function useShownBets() {
  const myBets = useController(MyBetsController);
  const visibility = useViewVisibility();
  const navigation = useContext(NavigationContext);
  const routeKey = useContext(NavigationRouteContext)?.key;

  useEffect(() => myBets.show(), [myBets]);

  // Reloads when the player returns from another tab or page, where they may have placed bets.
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
      // The player was sent here to see a certain bet, which the filter may hide.
      if (myBets.filter) myBets.applyFilter(undefined);
    };
    return visibility.whileShown(() => registerMyBetsView(lead));
  }, [myBets, visibility, routeKey]);
}
