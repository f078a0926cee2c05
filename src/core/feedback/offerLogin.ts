import { openLoginPage } from "@/core/navigation/loginPages";
import { storedExclusion } from "@/core/session/storedExclusion";
import { showExclusion } from "./showExclusion";

/**
 * Opens the login for guests who want something that only players can do. Those who have excluded
 * themselves are told so instead.
 */
export function offerLogin(afterLogin?: () => void) {
  if (storedExclusion.isInForce) showExclusion();
  else openLoginPage(afterLogin);
}
