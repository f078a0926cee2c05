import { useEffect } from "react";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import type { Resource } from "@/core/state/Resource";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";

/** Keeps a resource current while the view is visible, and reloads it whenever the player returns. */
export function useWatched({ watch }: Pick<Resource<unknown>, "watch">) {
  const visibility = useViewVisibility();
  const isFocused = useIsPageFocused();
  useEffect(
    () => (isFocused ? visibility.whileShown(watch) : undefined),
    [visibility, isFocused, watch],
  );
}
