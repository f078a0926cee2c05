import { AppState } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { thirdPartyScreens } from "./thirdPartyScreens";

/**
 * Whether the app is on the screen, be it beneath a question of the phone's own, or a screen that another
 * company's library shows in it.
 */
export const isAppVisible = () =>
  AppState.currentState !== "background" || thirdPartyScreens?.hasLeft === false;

/**
 * Tells whether the app is on the screen: at once, and at each change. What merely lies over it doesn't
 * count. Whoever comes back to such a screen is back once it has closed.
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
    // A phone may have stopped the app right then: it tells of it late, when the player is back.
    thirdPartyScreens?.addListener("onLeave", () => change(false)),
  ];
  look();
  return () => {
    for (const subscription of subscriptions) subscription?.remove();
  };
}
