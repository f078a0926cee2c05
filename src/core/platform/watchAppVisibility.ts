import { AppState, type AppStateStatus } from "react-native";
import type { End } from "@/core/state/End";

/** Whether the app is on the screen, be it beneath a question of the phone's own. */
export const isAppVisible = () => AppState.currentState !== "background";

/**
 * Tells whether the app is on the screen: at once, and at each change. What the phone merely lays
 * over it, such as a question of its own, doesn't count.
 */
export function watchAppVisibility(onChange: (isVisible: boolean) => void): End {
  let isVisible: boolean | undefined;
  const update = (state: AppStateStatus) => {
    if (state === "inactive" || isVisible === (state !== "background")) return;
    isVisible = state !== "background";
    onChange(isVisible);
  };
  const subscription = AppState.addEventListener("change", update);
  update(AppState.currentState);
  return () => subscription.remove();
}
