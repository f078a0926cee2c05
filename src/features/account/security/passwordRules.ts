import { siteConfig } from "@/core/config/siteConfig";
import type { FieldValidator } from "@/core/forms/FieldValidator";
import { parseRegistrationForm } from "@/core/forms/parseRegistrationForm";

/**
 * What a new password must have: the same as at the registration, but for what compares it with other
 * fields there.
 */
export function passwordRules(): readonly FieldValidator[] {
  const { steps } = parseRegistrationForm(siteConfig().registration);
  const passwords = steps
    .flatMap(({ fields }) => fields)
    .filter(({ definition }) => definition.settings.type === "password");
  const rules = passwords.at(-1)?.validators ?? [];
  return rules.filter(({ linkedKey }) => linkedKey === undefined);
}
