/*
 * Asks the backend to send the username by SMS, given the password and phone number. Success shows
 * an alert whose button closes the page, while a refusal shows a toast and leaves the page open
 * for another try.
 */
import { showAlert } from "@/core/feedback/showAlert";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { closePage } from "@/core/navigation/closePage";
import { RecoveryMessage } from "./RecoveryMessage";

/** Sends a forgotten username to the account's phone. */
export class RemindUsernameController extends RecoveryMessage {
  send(password: string, phone: string) {
    if (this.isLoading) return;
    this.request(buildSendUsernameBySmsRequest(password, phone), {
      onSent: () =>
        showAlert(translate("REMIND_USERNAME_SUCCESS_TITLE"), {
          subtitle: translate("REMIND_USERNAME_SUCCESS_SUBTITLE"),
          style: "constructive",
          primaryAction: {
            label: "OK",
            style: "ok",
            onPressed: () => closePage("RemindUsernamePage"),
          },
        }),
      onRefused: ({ errorText }) => showToast(errorText, { type: "error" }),
    });
  }
}

/**
 * Both values go out just as they were typed: trimming could change a password that has a space at
 * its end.
 */
const buildSendUsernameBySmsRequest = (password: string, phone: string) => ({
  command: "send_username_by_sms",
  params: { phone, password },
  rid: "REMIND_USERNAME",
});
