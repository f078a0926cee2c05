import { requestTrackingPermissionsAsync } from "expo-tracking-transparency";
import { runningPlatform } from "./runningPlatform";

/** Lets an iPhone ask whether the app may recognise its owner across apps. Others never ask. */
export async function askForTracking(): Promise<void> {
  if (runningPlatform === "ios") await requestTrackingPermissionsAsync();
}
