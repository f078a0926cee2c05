import { showAlert } from "@/core/feedback/showAlert";
import { copyText } from "@/core/platform/copyText";

/** `said` is the message after copying. */
export async function copyWithToast(text: string, said: string) {
  await copyText(text);
  showAlert(said);
}
