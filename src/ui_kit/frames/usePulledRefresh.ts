import { useEffect, useState } from "react";

/**
 * Lists are asked for anew at many moments, and none moves under a finger for that: it only makes way for
 * the news that the player has pulled for.
 */
export function usePulledRefresh(isRefreshing: boolean, onRefresh: () => void) {
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    if (isPulled && !isRefreshing) setPulled(false);
  }, [isPulled, isRefreshing]);
  const refresh = () => {
    onRefresh();
    setPulled(true);
  };
  return [isPulled && isRefreshing, refresh] as const;
}
