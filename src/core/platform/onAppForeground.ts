import type { Disposer } from "@/core/state/Disposer";
import { watchAppVisibility } from "./watchAppVisibility";

/** Runs the action whenever the player comes back to the app. */
export function onAppForeground(action: () => void): Disposer {
  let wasAway = false;
  return watchAppVisibility((isVisible) => {
    if (isVisible && wasAway) action();
    wasAway = !isVisible;
  });
}
