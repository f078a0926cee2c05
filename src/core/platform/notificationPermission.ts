import {
  AndroidImportance,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from "expo-notifications";
import { runningPlatform } from "./runningPlatform";

/** The backend's push messages name this channel. */
const channelId = "high_importance_channel";

let lastAnswer: boolean | undefined;

/**
 * Whether notifications were allowed at the last check; `undefined` before the first. The app checks at
 * start-up, so pages can render without waiting.
 */
export const readNotificationsAllowed = (): boolean | undefined => lastAnswer;

/** The current permission for notifications, without asking the player. */
export async function areNotificationsAllowed(): Promise<boolean> {
  const { granted } = await getPermissionsAsync();
  lastAnswer = granted;
  return granted;
}

/** Asks the player for the permission to send notifications. Android requires a channel first. */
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
  const { granted } = await requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  });
  lastAnswer = granted;
}
