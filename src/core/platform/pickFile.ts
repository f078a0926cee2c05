import { File } from "expo-file-system";
import { reportError } from "@/core/diagnostics/reportError";
import { extensionOfType, typesOfExtensions } from "./fileTypes";
import { type ImageSource, pickImage } from "./pickImage";
import { runningPlatform } from "./runningPlatform";

export type FileSource = ImageSource | "files";

/** A photo or file from the player. */
export interface PickedFile {
  readonly name: string;
  /** In bytes. */
  readonly size: number;
  readBase64(): Promise<string>;
  /** Deletes the copy that the phone has made for the app. The player's own file stays. */
  forget(): void;
}

/** `undefined` if the player cancels, or if the app can't read the file. */
export async function pickFile(
  source: FileSource,
  extensions: readonly string[],
): Promise<PickedFile | undefined> {
  const address = await (source === "files" ? pickFromFiles(extensions) : pickImage(source));
  if (!address) return undefined;
  const file = new File(address);
  return {
    name: nameOf(file),
    size: file.size ?? 0,
    readBase64: () => file.base64(),
    forget() {
      // Other schemes refer to the player's own file, not to a copy.
      if (!address.startsWith("file:")) return;
      try {
        file.delete();
      } catch (error) {
        reportError(error, "copy of a picked file");
      }
    },
  };
}

async function pickFromFiles(extensions: readonly string[]): Promise<string | undefined> {
  const { result } = await File.pickFileAsync({ mimeTypes: typesOfExtensions(extensions) });
  return result && isFromOutside(result.uri) ? result.uri : undefined;
}

/** A malicious file picker could return the path of one of our own private files. */
const isFromOutside = (address: string) =>
  runningPlatform === "ios" ||
  (address.startsWith("content:") && !decodeURIComponent(address).includes("/data/data"));

/** Some Android files only have a number for a name. */
function nameOf({ uri, type }: File): string {
  const name = decodeURIComponent(uri).split(/[/:]/).at(-1) ?? "";
  return /\.\w+$/.test(name) ? name : `${name}.${extensionOfType(type)}`;
}
