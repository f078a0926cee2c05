import { openLoginPage } from "@/core/navigation/loginPages";
import { exclusionNote } from "@/core/session/exclusionNote";
import { showExclusion } from "./showExclusion";

/** Leads guests to the login on their way to what is for players. Who has shut themselves out reads so. */
export function offerLogin(afterLogin?: () => void) {
  if (exclusionNote.isInForce) showExclusion();
  else openLoginPage(afterLogin);
}
