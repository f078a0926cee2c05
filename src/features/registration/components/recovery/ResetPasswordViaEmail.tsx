/*
 * Connects the shared e-mail form with ForgotPasswordController. The form keeps the typed text and
 * checks it, so send is reached only with a trimmed, valid address, together with a function that
 * empties the field. The controller's isLoading flag flows back into the form, which ignores
 * further sends while it is set.
 */
import { useEffect } from "react";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logAnalyticsEventDebounced } from "@/core/analytics/logAnalyticsEventDebounced";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { ForgotPasswordController } from "../../recovery/ForgotPasswordController";
import { EmailRecoveryForm } from "./EmailRecoveryForm";
import type { RecoveryProps } from "./RecoveryProps";

/** Sends a new password to the account's e-mail address. */
export function ResetPasswordViaEmail({ contact }: RecoveryProps) {
  const recovery = useController(ForgotPasswordController);
  const isLoading = useController(ForgotPasswordController, ({ isLoading }) => isLoading);
  // The empty dependency list ties the event to the mounting of the page. Without it, each typed
  // letter or change of the loading flag that renders the page again could count as another view.
  useEffect(() => logAnalyticsEvent("restore_screen_view"), []);
  return (
    <EmailRecoveryForm
      contact={contact}
      title={translate("FORGOT_PASSWORD.SUB_TITLE")}
      label={translate("FORGOT_PASSWORD.INPUTS.EMAIL")}
      hint={translate("HINTS.EMAIL")}
      errorText={translate("FORGOT_PASSWORD.EMAIL_ERRORS.VALID")}
      buttonText={translate("FORGOT_PASSWORD.RESET_BUTTON")}
      isLoading={isLoading}
      onTyped={() => logAnalyticsEventDebounced("restore_email_input")}
      onTap={() => logAnalyticsEvent("restore_email_send_button_click")}
      onSend={(email, clear) => recovery.send(email, clear)}
      titleTestID={`ResetPasswordViaEmailPage_SubTitle_${translate("FORGOT_PASSWORD.SUB_TITLE")}`}
    />
  );
}
