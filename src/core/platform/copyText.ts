import { setStringAsync } from "expo-clipboard";

/** Puts a text where the player can paste it from. */
export async function copyText(text: string): Promise<void> {
  await setStringAsync(text);
}
