import { AppState } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { thirdPartyScreens } from "./thirdPartyScreens";

/** True also while a system dialog or a library's native screen covers the app. */
export const isAppVisible = () =>
  AppState.currentState !== "background" || thirdPartyScreens?.hasLeft === false;

/**
 * Calls back with whether the app is visible: at once, and on each change. Dialogs over it don't count.
 * If the player returns to a library's native screen, the app counts as visible once that has closed.
 */
export function watchAppVisibility(onChange: (isVisible: boolean) => void): Disposer {
  let isVisible: boolean | undefined;
  const change = (next: boolean) => {
    if (isVisible === next) return;
    isVisible = next;
    onChange(next);
  };
  const look = () => {
    if (AppState.currentState !== "inactive") change(isAppVisible());
  };
  const subscriptions = [
    AppState.addEventListener("change", look),
    // Doesn't look at `hasLeft`: if the phone suspended the app at that moment, this event arrives late,
    // when the player is back.
    thirdPartyScreens?.addListener("onLeave", () => change(false)),
  ];
  look();
  return () => {
    for (const subscription of subscriptions) subscription?.remove();
  };
}
