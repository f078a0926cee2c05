import { useSyncExternalStore } from "react";
import { AppState, Platform } from "react-native";

let hasFocus = true;

function subscribe(listener: () => void) {
  const change = (next: boolean) => () => {
    hasFocus = next;
    listener();
  };
  const subscriptions = [AppState.addEventListener("change", listener)];
  // Android stops drawing when it sends an app to the background; the loss of focus comes earlier.
  if (Platform.OS === "android") {
    subscriptions.push(
      AppState.addEventListener("blur", change(false)),
      AppState.addEventListener("focus", change(true)),
    );
  }
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const isInForeground = () => hasFocus && !/inactive|background/.test(AppState.currentState ?? "");

/** False from the moment in which the player leaves the app, or looks at what else is open. */
export const useIsInForeground = (): boolean => useSyncExternalStore(subscribe, isInForeground);
