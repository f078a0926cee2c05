import { File, Paths } from "expo-file-system";
import { shareAsync } from "expo-sharing";

/** Writes a text to a file and opens the system's share sheet with it. */
export async function shareTextFile(name: string, text: string): Promise<void> {
  const file = new File(Paths.document, name);
  file.create({ overwrite: true });
  file.write(text);
  await shareAsync(file.uri, { mimeType: "text/plain", dialogTitle: "Share file" });
}
