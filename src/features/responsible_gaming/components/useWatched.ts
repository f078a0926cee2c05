import { useEffect } from "react";
import { usePageSight } from "@/core/navigation/PageSight";
import type { Resource } from "@/core/state/Resource";
import { useIsOnTop } from "@/page_frame/useIsOnTop";

/** Keeps it current while the player looks, and reads it anew each time that they come back. */
export function useWatched({ watch }: Pick<Resource<unknown>, "watch">) {
  const sight = usePageSight();
  const isOnTop = useIsOnTop();
  useEffect(() => (isOnTop ? sight.whileShown(watch) : undefined), [sight, isOnTop, watch]);
}
