import { trackLoginPopupButton, trackLoginRequiredPopup } from "@/core/analytics/shellEvents";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showExclusion } from "@/core/feedback/showExclusion";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { storedExclusion } from "@/core/session/storedExclusion";
import type { Disposer } from "@/core/state/Disposer";
import { appGate } from "./appGate";
import { cancelAfterLogin, openLoginPage, runAfterLogin } from "./loginPages";

let stopWaiting: Disposer | undefined;
let closePrompt: Disposer | undefined;

/** Registers an alert that offers guests the login, so that `closeLoginPrompt` can close it. */
export function setLoginPrompt(close: Disposer) {
  closePrompt = close;
}

/**
 * Closes the alert that offers a guest the login, and drops the action that was to follow. Call it
 * before opening anything else for them.
 */
export function closeLoginPrompt() {
  closePrompt?.();
  stopWaiting?.();
  cancelAfterLogin();
}

/**
 * Runs the action for a player who is logged in, and for guests once they have logged in. `place` is
 * where the request comes from, for analytics.
 */
export function requireLogin(action: () => void, place: string, isLoginNeeded = true) {
  trackLoginRequiredPopup(place);
  closeLoginPrompt();
  if (!isLoginNeeded || currentUserId()) return action();
  if (storedExclusion.isInForce) return showExclusion();
  const title = translate("FUATURE_UNLOGIN_BLOCKED_ALERT.TITLE");
  const close = showAlert(title, {
    subtitle: translate("FUATURE_UNLOGIN_BLOCKED_ALERT.SUBTITLE"),
    primaryAction: {
      label: translate("FUATURE_UNLOGIN_BLOCKED_ALERT.LOGIN_BUTTON"),
      style: "ok",
      onPressed: () => {
        trackLoginPopupButton();
        stopWaiting?.();
        openLoginPage(action);
      },
    },
    lastAction: {
      // The first letter of this key's last part is Cyrillic, in every translation.
      label: translate("FUATURE_UNLOGIN_BLOCKED_ALERT.СANCEL_BUTTON"),
      style: "cancel",
    },
  });
  setLoginPrompt(close);
  // If a stored login is restored while the alert is open, close it and run the action.
  stopWaiting = appGate.wait(
    () => currentUserId() !== "" && alertQueue.alerts.some((alert) => alert.title === title),
    () => {
      close();
      runAfterLogin(action);
    },
  );
}
