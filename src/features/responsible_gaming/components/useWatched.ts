import { useEffect } from "react";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import type { Resource } from "@/core/state/Resource";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";

/** Keeps it current while the player looks, and reads it anew each time that they come back. */
export function useWatched({ watch }: Pick<Resource<unknown>, "watch">) {
  const visibility = useViewVisibility();
  const isFocused = useIsPageFocused();
  useEffect(
    () => (isFocused ? visibility.whileShown(watch) : undefined),
    [visibility, isFocused, watch],
  );
}
