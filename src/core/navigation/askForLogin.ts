import { showAlert } from "../feedback/showAlert";
import { showExclusion } from "../feedback/showExclusion";
import { translate } from "../localization/translate";
import { storedExclusion } from "../session/storedExclusion";
import { openLoginPage } from "./loginPages";
import { setLoginPrompt } from "./requireLogin";

/** Tells guests that they have to log in for the broadcast or the chat, and offers them the login. */
export function askForLogin(what: "BROADCAST" | "CHAT", afterLogin?: () => void) {
  if (storedExclusion.isInForce) return showExclusion();
  const close = showAlert(translate(`${what}.ERRORS.TITLE`), {
    subtitle: translate(`${what}.ERRORS.LOGIN_SUB_TITLE`),
    primaryAction: {
      label: translate(`${what}.ERRORS.LOGIN_BUTTON`),
      style: "ok",
      onPressed: () => openLoginPage(afterLogin),
    },
    lastAction: { label: translate(`${what}.ERRORS.CANCEL_BUTTON`), style: "cancel" },
  });
  setLoginPrompt(close);
}
