import { Platform } from "react-native";

/** The platform whose settings apply. The browser preview counts as Android. */
export const runningPlatform: "android" | "ios" = Platform.OS === "ios" ? "ios" : "android";
