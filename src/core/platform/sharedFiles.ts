import { Directory, File, Paths } from "expo-file-system";
import { shareAsync } from "expo-sharing";
import { safeFileName } from "./safeFileName";

/** Other apps may read a file long after they were given it, so it stays for a while. */
const findFolder = () => new Directory(Paths.cache, "shared");

/** Hands a file, given in Base64, to another app that the player picks. The name may be anybody's. */
export async function shareFile(name: string, base64: string): Promise<void> {
  const file = new File(findFolder(), safeFileName(name));
  file.create({ intermediates: true, overwrite: true });
  file.write(base64, { encoding: "base64" });
  await shareAsync(file.uri);
}

/** Deletes what was shared and still lies on the phone. */
export function deleteSharedFiles() {
  const folder = findFolder();
  if (folder.exists) folder.delete();
}
