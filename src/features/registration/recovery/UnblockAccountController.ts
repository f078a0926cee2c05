/*
 * Asks the backend to send the code that lifts a block to the given e-mail address. The alert
 * after success leads back to the root page.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { RecoveryMessage } from "./RecoveryMessage";

/** Sends a link that unblocks an account after too many wrong passwords. */
export class UnblockAccountController extends RecoveryMessage {
  send(email: string) {
    if (this.isLoading) return;
    // There's no `onRefused` here, so a refusal is shown by `showRefusal`, the default in
    // `RecoveryMessage`, and the page stays open.
    this.request(buildResetCodeRequest(email), {
      onSent: () =>
        showAlert(translate("ACCOUNT_BLOCKED.SUCCESS_DIALOG.TITLE"), {
          subtitle: translate("ACCOUNT_BLOCKED.SUCCESS_DIALOG.SUB_TITLE"),
          primaryAction: { label: "OK", style: "ok", onPressed: closeDrawerAndPopToRoot },
        }),
    });
  }
}

const buildResetCodeRequest = (email: string) => ({
  command: "send_wrong_login_attempts_reset_code",
  params: { email },
  rid: "SEND_WRONG_LOGIN_ATTEMPTS_RESET_CODE",
});
