/*
 * Asks the browser for a file and hands it over behind an object URL, through which the content is
 * read later and which forget() releases.
 */
import { askForFile } from "./askForFile";
import { typesOfExtensions } from "./fileTypes";
import type { FileSource, PickedFile } from "./pickFile";
import { readFileAsDataUrl } from "./readFileAsDataUrl";

/** `undefined` if the player cancels. */
export async function pickFile(
  source: FileSource,
  extensions: readonly string[],
): Promise<PickedFile | undefined> {
  const isFromFiles = source === "files";
  const file = await askForFile(
    isFromFiles ? typesOfExtensions(extensions).join() : "image/*",
    source === "camera",
  );
  if (!file) return undefined;
  const address = URL.createObjectURL(file);
  return {
    name: file.name,
    size: file.size,
    // Keeps what follows the comma: "data:image/png;base64,AAAA" gives "AAAA". It has to run
    // before forget().
    readBase64: async () => (await readFileAsDataUrl(address)).split(",")[1] ?? "",
    forget: () => URL.revokeObjectURL(address),
  };
}
