import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from "expo-image-picker";
import { areNotificationsAllowed, askForNotifications } from "./notificationPermission";

/** System permissions. On current phones, `mediaLibrary` and `storage` are the same one. */
export type AccessRight = "camera" | "mediaLibrary" | "storage" | "notifications";

/** "limited": to some pictures only. */
export type AccessStatus = "granted" | "limited" | "denied";

type Answer = Pick<MediaLibraryPermissionResponse, "granted" | "accessPrivileges">;

const read = ({ granted, accessPrivileges }: Answer): AccessStatus => {
  if (accessPrivileges === "limited") return "limited";
  return granted ? "granted" : "denied";
};

/** The current status, without asking the player. */
export async function accessRightStatus(right: AccessRight): Promise<AccessStatus> {
  if (right === "notifications") return read({ granted: await areNotificationsAllowed() });
  return read(
    await (right === "camera" ? getCameraPermissionsAsync : getMediaLibraryPermissionsAsync)(),
  );
}

/** Asks the player, unless they have refused for good. */
export async function requestAccessRight(right: AccessRight): Promise<AccessStatus> {
  if (right === "notifications") {
    await askForNotifications();
    return accessRightStatus(right);
  }
  return read(
    await (right === "camera"
      ? requestCameraPermissionsAsync
      : requestMediaLibraryPermissionsAsync)(),
  );
}
