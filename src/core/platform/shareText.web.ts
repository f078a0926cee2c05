import { log } from "@/core/diagnostics/log";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { copyText } from "./copyText";

/** Opens the system's share sheet with a text. In browsers without one, copies it. */
export function shareText(message: string) {
  const handOver = "share" in navigator ? navigator.share({ text: message }) : copy(message);
  handOver.catch((error) => log("share", `Not shared: ${error}`));
}

async function copy(message: string) {
  await copyText(message);
  showToast(translate("SHELL.COPIED"), { type: "success" });
}
