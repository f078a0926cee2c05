import { BackHandler } from "react-native";
import type { Disposer } from "@/core/state/Disposer";

/** Handles the phone's back button in place of the navigator, until disposed. */
export function watchBackButton(onPressed: () => void): Disposer {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    onPressed();
    return true;
  });
  return () => subscription.remove();
}
