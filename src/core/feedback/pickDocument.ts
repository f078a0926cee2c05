import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { type FileSource, type PickedFile, pickFile } from "@/core/platform/pickFile";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { ensureAccessRight } from "./ensureAccessRight";
import { showAlert } from "./showAlert";

/** A file as the backend takes it. */
export interface EncodedFile {
  readonly fileName: string;
  /** "data:image/png;base64,…" */
  readonly dataUrl: string;
}

const maxBytes = 10 * 1024 * 1024;

const sources: readonly (readonly [source: FileSource, text: string])[] = [
  ["camera", "TAKE_PHOTO"],
  ["gallery", "CHOOSE_FROM_GALLERY"],
  ["files", "CHOOSE_FROM_FILES"],
];

const textOf = (key: string) => translate(`COMPONENTS.FILE_PICKER.${key}`);

function refuse(reason: "FILE_ERROR" | "FILE_EXTENSION_ERROR" | "FILE_SIZE_ERROR"): undefined {
  showAlert(textOf(reason), { style: "destructive", isError: true });
}

/**
 * Lets the player photograph or choose a file to upload, and shows an alert if it can't be used. Deletes
 * the phone's temporary copy afterwards.
 */
export async function pickDocument(
  extensions: readonly string[],
): Promise<EncodedFile | undefined> {
  const options = sources.map(([, text]) => textOf(text));
  const testIDs = {
    close: "CustomFilePickerSheet_CANCEL_BUTTON",
    options: sources.map(([, text]) => `CustomFilePickerSheet_CustomSelectButton_${text}`),
  };
  const place = await openSheet("SelectPage", { title: textOf("CHOOSE_FILE"), options, testIDs });
  const [source] = (place !== undefined && sources[place]) || [];
  if (!source || !(await mayRead(source))) return undefined;
  let file: PickedFile | undefined;
  try {
    file = await pickFile(source, extensions);
    if (file) return await encode(file, extensions);
    // Players who close the camera without a picture need no error message.
    return source === "camera" ? undefined : refuse("FILE_ERROR");
  } catch {
    return refuse("FILE_ERROR");
  } finally {
    file?.forget();
  }
}

/**
 * Asks for the permission to read from this source. iPhones need none for files and photos: choosing one
 * grants access to it.
 */
async function mayRead(source: FileSource): Promise<boolean> {
  if (source === "camera") return ensureAccessRight("camera");
  if (runningPlatform !== "android") return true;
  return ensureAccessRight(source === "gallery" ? "storage" : "mediaLibrary");
}

async function encode(
  file: PickedFile,
  extensions: readonly string[],
): Promise<EncodedFile | undefined> {
  const { name, size } = file;
  // Cameras and scanners write "JPG" and "PDF".
  const extension = name.split(".").at(-1)?.toLowerCase() ?? "";
  if (!extensions.includes(extension)) return refuse("FILE_EXTENSION_ERROR");
  if (size > maxBytes) return refuse("FILE_SIZE_ERROR");
  const kind = extension === "pdf" ? "application" : "image";
  const bytes = await file.readBase64();
  return { fileName: name, dataUrl: `data:${kind}/${extension};base64,${bytes}` };
}
