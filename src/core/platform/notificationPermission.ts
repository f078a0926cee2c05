import {
  AndroidImportance,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from "expo-notifications";
import { runningPlatform } from "./runningPlatform";

/** The backend names this channel in the messages that it sends. */
const channelId = "high_importance_channel";

/** Lets the phone ask whether the app may send messages. Android wants to know of what kind first. */
export async function askForNotifications(): Promise<void> {
  if (runningPlatform === "android") {
    await setNotificationChannelAsync(channelId, {
      name: "High Importance Notifications",
      description: "This channel is used for important notifications.",
      importance: AndroidImportance.MAX,
      showBadge: true,
      enableVibrate: true,
      enableLights: false,
      sound: "default",
    });
  }
  await requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  });
}
