import { useEffect, useState } from "react";

/**
 * Shows the spinner only after a pull: on background refreshes it would shift the list under the finger.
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
