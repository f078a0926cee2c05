import { reportError } from "@/core/diagnostics/reportError";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { shareFile } from "@/core/platform/sharedFiles";
import { withoutHeader } from "./documentRequests";
import type { VerificationDocument } from "./VerificationDocument";

/** Shares a document with another app, or saves it. */
export async function shareDocument({ name = "", imageData }: VerificationDocument) {
  if (!imageData) return;
  try {
    await shareFile(name, withoutHeader(imageData));
  } catch {
    // Not the original error, which may contain the document's data.
    reportError(new Error("A document couldn't be shared"), "shared documents");
    showToast(translate("VERIFICATION.NOT_SHARED"), { type: "error" });
  }
}
