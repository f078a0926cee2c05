import { Directory, Paths } from "expo-file-system";
import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from "expo-image-picker";
import { log } from "@/core/diagnostics/log";

export type ImageSource = "camera" | "gallery";

/** Where the picture lies that the player took or chose; nothing when they changed their mind. */
export async function pickImage(source: ImageSource): Promise<string | undefined> {
  try {
    const { assets } = await (source === "camera"
      ? // Still easy to read, and sent in a quarter of the time.
        launchCameraAsync({ cameraType: CameraType.back, quality: 0.7 })
      : // iPhones keep pictures in a format of their own, which nobody else reads.
        launchImageLibraryAsync({ preferredAssetRepresentationMode: Representation.Compatible }));
    return assets?.[0]?.uri;
  } catch (error) {
    log("pictures", `None picked: ${error}`);
    return undefined;
  }
}

/** Deletes copies that nobody could: a phone may end the app while its camera is open. */
export function deletePickedImages() {
  const folder = new Directory(Paths.cache, "ImagePicker");
  if (folder.exists) folder.delete();
}
