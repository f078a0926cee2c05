import { NavigationRouteContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useTopPage } from "@/core/navigation/useTopPage";
import type { BetslipController } from "@/features/betslip/BetslipController";
import { swipeSource } from "./MatchSwipeController";

/** For analytics: picks on pages that were opened from the swipe cards count as swiped ones. */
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
