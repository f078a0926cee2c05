import type { ImageSource } from "./pickImage";

/** Where the picture lies that the player took or chose; nothing when they changed their mind. */
export function pickImage(source: ImageSource): Promise<string | undefined> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = "image/*";
  if (source === "camera") input.capture = "environment";
  return new Promise((resolve) => {
    input.onchange = () => resolve(input.files?.[0] && URL.createObjectURL(input.files[0]));
    input.oncancel = () => resolve(undefined);
    input.click();
  });
}
