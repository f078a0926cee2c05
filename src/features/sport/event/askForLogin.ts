/*
 * Shows an alert whose four texts come from the translation keys of the given area; only its login
 * button leads on, and takes the caller's callback with it.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";

/** Says what is only for players, and leads to the login. */
export function askForLogin(what: "BROADCAST" | "CHAT", afterLogin?: () => void) {
  showAlert(translate(`${what}.ERRORS.TITLE`), {
    subtitle: translate(`${what}.ERRORS.LOGIN_SUB_TITLE`),
    primaryAction: {
      label: translate(`${what}.ERRORS.LOGIN_BUTTON`),
      style: "ok",
      // `afterLogin` may be undefined, as when the bell calls this.
      onPressed: () => openLoginPage(afterLogin),
    },
    lastAction: { label: translate(`${what}.ERRORS.CANCEL_BUTTON`), style: "cancel" },
  });
}
