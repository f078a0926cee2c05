import { log } from "@/core/diagnostics/log";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { copyText } from "./copyText";

/** Hands a text to another app that the player picks. Where a browser knows none, it's copied. */
export function shareText(message: string) {
  const handOver = "share" in navigator ? navigator.share({ text: message }) : copy(message);
  handOver.catch((error) => log("share", `Not shared: ${error}`));
}

async function copy(message: string) {
  await copyText(message);
  showToast(translate("SHELL.COPIED"), { type: "success" });
}
