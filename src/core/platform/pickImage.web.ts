import { askForFile } from "./askForFile";
import type { ImageSource } from "./pickImage";

/** Where the picture lies that the player took or chose; nothing when they changed their mind. */
export async function pickImage(source: ImageSource): Promise<string | undefined> {
  const file = await askForFile("image/*", source === "camera");
  return file && URL.createObjectURL(file);
}

export const deletePickedImages = () => {};
