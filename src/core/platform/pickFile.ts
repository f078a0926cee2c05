import { File } from "expo-file-system";
import { reportError } from "@/core/diagnostics/reportError";
import { extensionOfType, typesOfExtensions } from "./fileTypes";
import { type ImageSource, pickImage } from "./pickImage";
import { runningPlatform } from "./runningPlatform";

export type FileSource = ImageSource | "files";

/** A file that the player has taken or chosen, readable for the app. */
export interface PickedFile {
  readonly name: string;
  /** In bytes. */
  readonly size: number;
  readBase64(): Promise<string>;
  /** Deletes the copy that the phone has made for the app. The player's own file stays. */
  forget(): void;
}

/** Nothing when the player changes their mind, or when there is nothing that the app may read. */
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
      // Behind any other address lies the original.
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

/** Another app may offer files, but none that are this app's own secrets. */
const isFromOutside = (address: string) =>
  runningPlatform === "ios" ||
  (address.startsWith("content:") && !decodeURIComponent(address).includes("/data/data"));

/** Android gives some files a number in place of a name. */
function nameOf({ uri, type }: File): string {
  const name = decodeURIComponent(uri).split(/[/:]/).at(-1) ?? "";
  return /\.\w+$/.test(name) ? name : `${name}.${extensionOfType(type)}`;
}
