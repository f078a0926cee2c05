import type { Disposer } from "@/core/state/Disposer";
import { watchAppVisibility } from "./watchAppVisibility";

/** Runs the action whenever the app returns from the background. */
export function onAppForeground(action: () => void): Disposer {
  let wasAway = false;
  return watchAppVisibility((isVisible) => {
    if (isVisible && wasAway) action();
    wasAway = !isVisible;
  });
}
