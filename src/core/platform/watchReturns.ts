import type { End } from "@/core/state/End";
import { watchAppVisibility } from "./watchAppVisibility";

/** Runs the action whenever the player comes back to the app. */
export function watchReturns(action: () => void): End {
  let wasAway = false;
  return watchAppVisibility((isVisible) => {
    if (isVisible && wasAway) action();
    wasAway = !isVisible;
  });
}
