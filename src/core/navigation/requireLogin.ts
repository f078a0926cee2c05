import { trackLoginPopupButton, trackLoginRequiredPopup } from "@/core/analytics/shellEvents";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { showExclusion } from "@/core/feedback/showExclusion";
import { translate } from "@/core/localization/translate";
import { currentUserId } from "@/core/session/currentUserId";
import { exclusionNote } from "@/core/session/exclusionNote";
import type { End } from "@/core/state/End";
import { appGate } from "./appGate";
import { openLoginPage } from "./loginPages";

let stopWaiting: End | undefined;

/**
 * Runs the action for a player who is logged in, and for others once they have logged in. `place`
 * says where the request comes from, for the statistics.
 */
export function requireLogin(action: () => void, place: string, isLoginNeeded = true) {
  trackLoginRequiredPopup(place);
  const title = translate("FUATURE_UNLOGIN_BLOCKED_ALERT.TITLE");
  const findQuestion = () => alertQueue.alerts.find((alert) => alert.title === title);
  const closeQuestion = () => {
    const question = findQuestion();
    if (question) alertQueue.close(question);
  };
  // Links come while the question to an earlier one still stands: the latest counts.
  closeQuestion();
  stopWaiting?.();
  if (!isLoginNeeded || currentUserId()) return action();
  if (exclusionNote.isInForce) return showExclusion();
  // The login that the phone remembers may be on its way back.
  stopWaiting = appGate.wait(
    () => currentUserId() !== "" && findQuestion() !== undefined,
    () => {
      closeQuestion();
      action();
    },
  );
  showAlert(title, {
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
}
