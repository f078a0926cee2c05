import { AlertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import type { PasscodeController } from "../passcode/PasscodeController";

/** The lock screen's own alerts. All others wait until the app is unlocked. */
export const lockAlerts = new AlertQueue();

const cancelAction = () =>
  ({
    label: translate("SETTINGS.SECURITY.BIOMETRIC_SETUP_ALERT_CANCEL"),
    style: "cancel",
  }) as const;

/** After a forgotten passcode, offers to log out, and log in with the password. */
export function askAfterForgottenPasscode(passcode: PasscodeController, alerts?: AlertQueue) {
  const prompt = {
    subtitle: translate("ENTER_PASSCODE_PAGE.ALERT_THREE_TIMES_SUBTITLE"),
    primaryAction: { label: "OK", style: "ok", onPressed: () => passcode.logOut() },
    lastAction: cancelAction(),
  } as const;
  showAlert(translate("ENTER_PASSCODE_PAGE.ALERT.FORGOT_PASSWORD_TITLE"), prompt, alerts);
}

/** Asks a player who closes the passcode's page whether they want to log out. */
export function askToLogOut(passcode: PasscodeController, alerts?: AlertQueue) {
  const prompt = {
    primaryAction: {
      label: translate("ENTER_PASSCODE_PAGE.CANCEL_ALERT_BUTTON"),
      style: "destructive",
      onPressed: () => passcode.logOut(),
    },
    lastAction: cancelAction(),
  } as const;
  showAlert(translate("ENTER_PASSCODE_PAGE.CANCEL_ALERT_TITLE"), prompt, alerts);
}
