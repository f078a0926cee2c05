import { useSyncExternalStore } from "react";
import { AppState, Platform } from "react-native";

let hasFocus = true;

function subscribe(listener: () => void) {
  const change = (next: boolean) => () => {
    hasFocus = next;
    listener();
  };
  const subscriptions = [AppState.addEventListener("change", listener)];
  // Android stops rendering when the app goes to the background, so react to the earlier "blur".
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

/** False as soon as the player leaves the app or opens the app switcher. */
export const useIsInForeground = (): boolean => useSyncExternalStore(subscribe, isInForeground);
