import { useSyncExternalStore } from "react";
import { AccessibilityInfo } from "react-native";

const listeners = new Set<() => void>();
let isReduced = false;
let isWatching = false;

function update(next: boolean) {
  if (next === isReduced) return;
  isReduced = next;
  for (const listener of listeners) listener();
}

/** One question to the phone serves all, for as long as the app runs. */
function watch() {
  if (isWatching) return;
  isWatching = true;
  AccessibilityInfo.addEventListener("reduceMotionChanged", update);
  AccessibilityInfo.isReduceMotionEnabled().then(update, () => undefined);
}

function subscribe(listener: () => void) {
  watch();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Whether the player has asked the phone for less movement. */
export const useReducedMotion = (): boolean => useSyncExternalStore(subscribe, () => isReduced);
