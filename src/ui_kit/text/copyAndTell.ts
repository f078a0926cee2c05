import { showAlert } from "@/core/feedback/showAlert";
import { copyText } from "@/core/platform/copyText";

/** `said` tells the player that the text can be pasted now. */
export async function copyAndTell(text: string, said: string) {
  await copyText(text);
  showAlert(said);
}
