import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import { runningPlatform } from "./runningPlatform";

/** Asks for the permission to track the player across apps. Only iPhones have it. */
export async function askForTracking(): Promise<void> {
  if (runningPlatform === "ios") await requestTrackingPermissionsAsync();
}
