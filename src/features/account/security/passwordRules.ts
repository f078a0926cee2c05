import { siteConfig } from "@/core/config/siteConfig";
import type { FieldValidator } from "@/core/forms/FieldValidator";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";

/** The rules of the registration form, without those that compare the password with its other fields. */
export function passwordRules(): readonly FieldValidator[] {
  const { steps } = parseRegistrationForm(siteConfig().registration);
  const passwords = steps
    .flatMap(({ fields }) => fields)
    .filter(({ definition }) => definition.settings.type === "password");
  const rules = passwords.at(-1)?.validators ?? [];
  return rules.filter(({ linkedKey }) => linkedKey === undefined);
}
