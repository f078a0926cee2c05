import { BackHandler } from "react-native";
import type { End } from "@/core/state/End";

/** Takes the phone's back button: it closes no page until the returned end. */
export function watchBackButton(onPressed: () => void): End {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
    onPressed();
    return true;
  });
  return () => subscription.remove();
}
