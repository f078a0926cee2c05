import { Asset } from "expo-asset";
import { File } from "expo-file-system";

/** What importing a file such as `box.riv` gives: its number, or in the browser its address. */
export type BundledFile = number | string;

/** Reads a file that comes with the app. */
export async function readBundledFile(file: BundledFile): Promise<Uint8Array<ArrayBuffer>> {
  const { localUri } = await Asset.fromModule(file).downloadAsync();
  return new File(localUri ?? "").bytes();
}
