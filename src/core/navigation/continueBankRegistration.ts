import { showExclusion } from "@/core/feedback/showExclusion";
import { accessRightStatus, requestAccessRight } from "@/core/platform/accessRights";
import { storedExclusion } from "@/core/session/storedExclusion";
import { closeDrawerAndPopToRoot } from "./closeDrawerAndPopToRoot";
import { openPage } from "./openPage";

/**
 * Asks for access to camera and photos, since players photograph their identity documents on the bank's
 * pages. After a refusal, those pages offer other ways.
 */
export async function askForPictureRights() {
  for (const right of ["camera", "mediaLibrary"] as const) {
    if ((await accessRightStatus(right)) === "denied") await requestAccessRight(right);
  }
}

/** Goes on with the registration of a new player whom the bank sent back to this address. */
export async function continueBankRegistration(url: string) {
  if (!storedExclusion.allowsNewAccount) return void showExclusion();
  await askForPictureRights();
  closeDrawerAndPopToRoot();
  openPage("RegistrationContinuePage", { url });
}
