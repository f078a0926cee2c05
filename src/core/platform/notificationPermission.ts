import {
  AndroidImportance,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from "expo-notifications";
import { runningPlatform } from "./runningPlatform";

/** The backend names this channel in the messages that it sends. */
const channelId = "high_importance_channel";

let lastAnswer: boolean | undefined;

/** The phone's last answer. The app asks when it starts, so that pages open with it. */
export const readNotificationsAllowed = (): boolean | undefined => lastAnswer;

/** Whether the phone lets messages of this app through, without a question to the owner. */
export async function areNotificationsAllowed(): Promise<boolean> {
  const { granted } = await getPermissionsAsync();
  lastAnswer = granted;
  return granted;
}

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
  const { granted } = await requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  });
  lastAnswer = granted;
}
