import { reportError } from "@/core/diagnostics/reportError";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { shareFile } from "@/core/platform/sharedFiles";
import { withoutHeader } from "./documentRequests";
import type { VerificationDocument } from "./VerificationDocument";

/** Hands a document that was sent to another app, or saves it. */
export async function shareDocument({ name = "", imageData }: VerificationDocument) {
  if (!imageData) return;
  try {
    await shareFile(name, withoutHeader(imageData));
  } catch {
    // The error itself may hold what stands on the paper.
    reportError(new Error("A paper couldn't be shared"), "shared papers");
    showToast(translate("VERIFICATION.NOT_SHARED"), { type: "error" });
  }
}
