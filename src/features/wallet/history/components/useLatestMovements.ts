import { useEffect } from "react";
import { useController } from "@/core/state/useController";
import { BalanceHistoryController } from "../BalanceHistoryController";

/**
 * Resets the filter if `isWanted`: the player is looking for something that has just happened, and an
 * old filter might hide it.
 */
export function useLatestMovements(isWanted: boolean) {
  const history = useController(BalanceHistoryController);
  useEffect(() => {
    if (isWanted && history.filter) history.applyFilter();
  }, [history, isWanted]);
}
