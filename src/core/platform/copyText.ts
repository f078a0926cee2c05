import { setStringAsync } from "expo-clipboard";

/** Copies a text to the clipboard. */
export async function copyText(text: string): Promise<void> {
  await setStringAsync(text);
}
