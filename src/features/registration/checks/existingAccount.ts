import type { Command } from "@/core/backend/protocol";
import { type AlertSystemAction, showAlert } from "@/core/feedback/showAlert";
import type { Decision } from "@/core/forms/FieldCheck";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** By what the backend finds an account, and how it numbers that. */
const properties = { cpf: 1, email: 2, phone: 3, username: 4 };

/** An account that somebody has already. Of its addresses only a few letters can be read. */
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

/** Nothing when there is none, as far as the backend says. */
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

/** Nobody has two tax numbers, so the account is theirs. */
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
    // They may just have mistyped it.
    onLeft: () => undefined,
  });
}

/** Somebody has registered with this address, number or name, perhaps the newcomer themselves. */
export function showAccountOf(
  property: "email" | "phone" | "username",
  value: string,
  goOn?: () => void,
) {
  // For a username there are no words of its own below the title.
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
