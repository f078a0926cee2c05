import { Directory, Paths } from "expo-file-system";
import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from "expo-image-picker";
import { log } from "@/core/diagnostics/log";

export type ImageSource = "camera" | "gallery";

/** URI of the photo taken or picked; `undefined` if cancelled or failed. */
export async function pickImage(source: ImageSource): Promise<string | undefined> {
  try {
    const { assets } = await (source === "camera"
      ? // At this quality, photographed documents stay readable, and the upload takes a quarter of the time.
        launchCameraAsync({ cameraType: CameraType.back, quality: 0.7 })
      : // Converts the iPhone's HEIC pictures, which few others can read.
        launchImageLibraryAsync({ preferredAssetRepresentationMode: Representation.Compatible }));
    return assets?.[0]?.uri;
  } catch (error) {
    log("pictures", `None picked: ${error}`);
    return undefined;
  }
}

/** Deletes leftover copies: the system may end the app while the camera is open. */
export function deletePickedImages() {
  const folder = new Directory(Paths.cache, "ImagePicker");
  if (folder.exists) folder.delete();
}
