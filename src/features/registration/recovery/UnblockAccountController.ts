import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { RecoveryMessage } from "./RecoveryMessage";

/** Sends the way back into an account that too many wrong passwords have blocked. */
export class UnblockAccountController extends RecoveryMessage {
  send(email: string) {
    if (this.isLoading) return;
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
