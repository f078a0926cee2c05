import { askForFile } from "./askForFile";
import type { ImageSource } from "./pickImage";

/** URI of the photo taken or picked; `undefined` if cancelled. */
export async function pickImage(source: ImageSource): Promise<string | undefined> {
  const file = await askForFile("image/*", source === "camera");
  return file && URL.createObjectURL(file);
}

export const deletePickedImages = () => {};
