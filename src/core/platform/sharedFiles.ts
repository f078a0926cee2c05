import { Directory, File, Paths } from "expo-file-system";
import { shareAsync } from "expo-sharing";
import { safeFileName } from "./safeFileName";

/**
 * The folder of shared files. They aren't deleted right after sharing: the other app may read them much
 * later.
 */
const findFolder = () => new Directory(Paths.cache, "shared");

/** Opens the system's share sheet with a file, given in Base64. The name can be untrusted. */
export async function shareFile(name: string, base64: string): Promise<void> {
  const file = new File(findFolder(), safeFileName(name));
  file.create({ intermediates: true, overwrite: true });
  file.write(base64, { encoding: "base64" });
  await shareAsync(file.uri);
}

/** Deletes all files shared so far. */
export function deleteSharedFiles() {
  const folder = findFolder();
  if (folder.exists) folder.delete();
}
