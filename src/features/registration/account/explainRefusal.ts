/*
 * Tells the player why registration was refused. If the login or email is already in use, it may
 * offer a password reset for the existing account; otherwise it shows the backend's own text.
 */
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { registrationValues } from "@/core/brand/registrationValues";
import { canResetPassword } from "@/core/config/canResetPassword";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";

/** The backend's codes for what another account already uses. */
const duplicates: Readonly<Record<string, "DuplicateLogin" | "DuplicateEmail">> = {
  "1118": "DuplicateLogin",
  "1119": "DuplicateEmail",
};

/** Shows why no account was opened, and the existing account if that's the reason. */
export function explainRefusal({ errorCode, errorText }: CustomCorvexAnswer, email: string) {
  // Undefined for codes not listed above, which leads to the plain alert.
  const duplicate = duplicates[errorCode];
  // All three conditions must hold. With code 1119 but no "DuplicateEmail" in `offersOldAccount`,
  // the player just sees `errorText`.
  if (duplicate && registrationValues.offersOldAccount.includes(duplicate) && canResetPassword()) {
    offerOldAccount(email);
  } else {
    showAlert(errorText, {
      style: "destructive",
      isError: true,
      primaryAction: { label: translate("REGISTRATION.BUTTONS.OK_BUTTON"), style: "ok" },
    });
  }
}

const offerOldAccount = (contact: string) =>
  showAlert(translate("REGISTRATION.DUPLICATE_ERROR_ALERT.TITLE"), {
    style: "destructive",
    isError: true,
    subtitle: translate("REGISTRATION.DUPLICATE_ERROR_ALERT.DESCRIPTION"),
    primaryAction: {
      label: translate("REGISTRATION.DUPLICATE_ERROR_ALERT.PASSWORD_BUTTON"),
      style: "constructive",
      // The contact is the email given to `explainRefusal`, even when the duplicate is the login.
      onPressed: () => openPage("ForgotPasswordPage", { contact }),
    },
    lastAction: {
      label: translate("REGISTRATION.DUPLICATE_ERROR_ALERT.REGISTRATION_BUTTON"),
      style: "ok",
    },
  });
