import { Platform } from "react-native";

/** The phone whose settings apply. The browser preview runs as an Android phone. */
export const runningPlatform: "android" | "ios" = Platform.OS === "ios" ? "ios" : "android";
