import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { exitApp } from "@/core/platform/exitApp";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Asks whether the player is of legal age and not excluded from gambling, until they confirm it. After
 * "no", the app may still be open: iPhones don't let an app exit, and Android restores it as it was. A
 * logout on the lock screen closes all alerts, so this one opens again.
 */
export function askForConfirmation(): Disposer {
  const title = translate("CONFIRMATION_POPUP.TITLE");
  const ask = () =>
    showAlert(title, {
      subtitle: translate("CONFIRMATION_POPUP.SUB_TITLE"),
      primaryAction: {
        label: translate("CONFIRMATION_POPUP.CONFIRM_BUTTON"),
        style: "constructive",
        closesDialog: false,
        onPressed: () => dispose(),
      },
      lastAction: {
        label: translate("CONFIRMATION_POPUP.CANCEL_BUTTON"),
        style: "cancel",
        closesDialog: false,
        onPressed: exitApp,
      },
    });
  let close = ask();
  const stopWatching = alertQueue.addListener(() => {
    if (!alertQueue.alerts.some((alert) => alert.title === title)) close = ask();
  });
  const dispose = () => {
    stopWatching();
    close();
  };
  return dispose;
}
