import { openLoginPage } from "@/core/navigation/loginPages";
import { storedExclusion } from "@/core/session/storedExclusion";
import { showExclusion } from "./showExclusion";

/** Leads guests to the login on their way to what is for players. Who has shut themselves out reads so. */
export function offerLogin(afterLogin?: () => void) {
  if (storedExclusion.isInForce) showExclusion();
  else openLoginPage(afterLogin);
}
