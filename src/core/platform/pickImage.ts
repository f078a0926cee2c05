import { CameraType, launchCameraAsync, launchImageLibraryAsync } from "expo-image-picker";
import { log } from "@/core/diagnostics/log";

export type ImageSource = "camera" | "gallery";

/** Where the picture lies that the player took or chose; nothing when they changed their mind. */
export async function pickImage(source: ImageSource): Promise<string | undefined> {
  try {
    const { assets } = await (source === "camera"
      ? launchCameraAsync({ cameraType: CameraType.back })
      : launchImageLibraryAsync());
    return assets?.[0]?.uri;
  } catch (error) {
    log("pictures", `None picked: ${error}`);
    return undefined;
  }
}
