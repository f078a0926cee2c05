import { useEffect } from "react";
import { useController } from "@/core/state/useController";
import { BalanceHistoryController } from "../BalanceHistoryController";

/** For players who look for something that has just happened: an older filter might leave it out. */
export function useLatestMovements(isWanted: boolean) {
  const history = useController(BalanceHistoryController);
  useEffect(() => {
    if (isWanted && history.filter) history.applyFilter();
  }, [history, isWanted]);
}
