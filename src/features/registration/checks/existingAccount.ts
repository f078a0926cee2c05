import type { Command } from "@/core/backend/protocol";
import { type AlertSystemAction, showAlert } from "@/core/feedback/showAlert";
import type { Decision } from "@/core/forms/FieldCheck";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** The backend's codes for what an account is searched by. */
const properties = { cpf: 1, email: 2, phone: 3, username: 4 };

/** An existing account. Its contact details are masked. */
export interface ExistingAccount {
  readonly phone?: string;
  readonly email?: string;
}

export const buildExistenceRequest = (
  property: keyof typeof properties,
  value: string,
): Command => ({
  command: "check_client_for_existence",
  params: { properties_to_check: [{ prop_id: properties[property], value }] },
  rid: "CHECK_EXISTENCE_CLIENT",
});

/** Returns `undefined` if there's no such account. */
export function readExistingAccount({ answer }: Decision): ExistingAccount | undefined {
  if (!readJsonPath(answer, ["details", "Exists"], "boolean")) return undefined;
  return {
    phone: readJsonPath(answer, ["details", "MaskedPhone"], "text"),
    email: readJsonPath(answer, ["details", "MaskedEmail"], "text"),
  };
}

const resetPassword = (contact = ""): AlertSystemAction => ({
  label: translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.RESET_PASSWORD_BUTTON"),
  style: "ok",
  onPressed: () => openPage("ForgotPasswordPage", { contact }),
});

/** A tax number belongs to one person, so the account is the player's own. */
export function showAccountOfCpf({ phone, email }: ExistingAccount) {
  const lines = [
    translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.CPF.SUBTITLE"),
    phone && translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.CPF.PHONE_STRING", { phone }),
    email && translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.CPF.EMAIL_STRING", { email }),
  ];
  showAlert(translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.CPF.TITLE"), {
    style: "destructive",
    subtitle: lines.filter(Boolean).join("\n"),
    primaryAction: {
      label: translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.LOGIN_BUTTON"),
      style: "constructive",
      onPressed: () => void openLoginPage(),
    },
    lastAction: resetPassword(),
    // Closing the alert changes nothing: the number may just be mistyped.
    onLeft: () => undefined,
  });
}

/** Tells that this address, number or username already has an account, perhaps the newcomer's own. */
export function showAccountOf(
  property: "email" | "phone" | "username",
  value: string,
  goOn?: () => void,
) {
  // Usernames share the text for phone numbers, but have a title of their own.
  const subtitle = property === "email" ? "EMAIL" : "PHONE";
  showAlert(translate(`REGISTRATION.EXISTED_ACCOUNT_ALERT.${property.toUpperCase()}.TITLE`), {
    subtitle: translate(`REGISTRATION.EXISTED_ACCOUNT_ALERT.${subtitle}.SUBTITLE`),
    primaryAction: resetPassword(property === "phone" ? `+${value}` : value),
    lastAction: {
      label: translate("REGISTRATION.EXISTED_ACCOUNT_ALERT.REGISTER_RESUME_BUTTON"),
      style: "ok",
      onPressed: goOn,
    },
  });
}
