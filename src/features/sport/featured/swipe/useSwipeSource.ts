import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useTopPage } from "@/core/navigation/useTopPage";
import type { BetslipController } from "@/features/betslip/BetslipController";
import { swipeSource } from "./MatchSwipeController";

/** For analytics: picks on pages opened from the swipe cards count as found there. */
export function useSwipeSource(betslip: BetslipController) {
  const route = useContext(NavigationRouteContext);
  const isCovered = useTopPage()?.key !== route?.key;
  useEffect(() => {
    if (!isCovered) return;
    betslip.source = swipeSource;
    return () => {
      betslip.source = undefined;
    };
  }, [betslip, isCovered]);
}
