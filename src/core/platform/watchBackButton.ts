import { BackHandler } from "react-native";
import type { Disposer } from "@/core/state/Disposer";

/** Takes the phone's back button: it closes no page until the returned end. */
export function watchBackButton(onPressed: () => void): Disposer {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    onPressed();
    return true;
  });
  return () => subscription.remove();
}
