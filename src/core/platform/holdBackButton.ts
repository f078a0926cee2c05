import { BackHandler } from "react-native";
import type { End } from "@/core/state/End";

/** The phone's back button does nothing until the returned end. */
export function holdBackButton(): End {
  const subscription = BackHandler.addEventListener("hardwareBackPress", () => true);
  return () => subscription.remove();
}
