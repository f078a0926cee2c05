import {
  AndroidImportance,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from "expo-notifications";
import { runningPlatform } from "./runningPlatform";

/** The backend names this channel in the messages that it sends. */
const channelId = "high_importance_channel";

/** Whether the phone lets messages of this app through, without a question to the owner. */
export const areNotificationsAllowed = async (): Promise<boolean> =>
  (await getPermissionsAsync()).granted;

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
