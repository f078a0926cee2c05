import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from "expo-image-picker";
import { areNotificationsAllowed, askForNotifications } from "./notificationPermission";

/** What the phone's owner has to allow. Phones of today keep pictures and files under one right. */
export type AccessRight = "camera" | "mediaLibrary" | "storage" | "notifications";

/** "limited": to some pictures only. */
export type AccessStatus = "granted" | "limited" | "denied";

type Answer = Pick<MediaLibraryPermissionResponse, "granted" | "accessPrivileges">;

const read = ({ granted, accessPrivileges }: Answer): AccessStatus => {
  if (accessPrivileges === "limited") return "limited";
  return granted ? "granted" : "denied";
};

/** How things stand, without a question to the owner. */
export async function accessRightStatus(right: AccessRight): Promise<AccessStatus> {
  if (right === "notifications") return read({ granted: await areNotificationsAllowed() });
  return read(
    await (right === "camera" ? getCameraPermissionsAsync : getMediaLibraryPermissionsAsync)(),
  );
}

/** Asks the owner, unless they have said no for good. */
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
