import type { Json, JsonObject } from "@/core/backend/protocol";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { RegistrationFieldKey } from "@/core/forms/registrationFieldKeys";

/** Players enter hours, the backend expects minutes. */
function toMinutes(hours: string) {
  const count = Number(hours);
  return hours.trim() === "" || Number.isNaN(count) ? hours : String(count * 60);
}

/** Fields whose value the backend expects in another form. */
const conversions: { readonly [Key in RegistrationFieldKey]?: (text: string) => string } = {
  salary_min: (range) => range.split("-")[0]!,
  salary_max: (range) => range.split("-").at(-1)!,
  max_session_duration_daily: toMinutes,
  max_session_duration_monthly: toMinutes,
};

/** The form's values, as the backend expects them. */
export function collectFormValues(form: RegistrationForm): JsonObject {
  const values = [...form.collectValues()].map(([key, value]): [string, Json] => {
    const convert = conversions[key];
    return [key, convert && typeof value === "string" ? convert(value) : value];
  });
  return Object.fromEntries(values);
}
