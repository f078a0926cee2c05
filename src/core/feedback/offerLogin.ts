import { openLoginPage } from "@/core/navigation/loginPages";
import { storedExclusion } from "@/core/session/storedExclusion";
import { showExclusion } from "./showExclusion";

/**
 * Opens the login for guests who want something that only players can do. Guests who have excluded
 * themselves see a message about that instead.
 */
export function offerLogin(afterLogin?: () => void) {
  if (storedExclusion.isInForce) showExclusion();
  else openLoginPage(afterLogin);
}
