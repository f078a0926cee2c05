import type { FormFieldState } from "@/core/forms/FormFieldState";
import { isTypedField } from "@/core/forms/fieldEntries";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import { isCalendarDay } from "@/core/time/calendarDays";

/**
 * Fills in what a link knows of the player. Anybody can write a link, so it fills nothing that the
 * player doesn't read before it's sent, and neither agrees nor chooses a password for them.
 */
export function prefillForm(form: RegistrationForm, values: Readonly<Record<string, string>>) {
  for (const [key, value] of Object.entries(values)) {
    const field = form.find(key);
    if (field && isForLinks(field, value)) field.setValue(value);
  }
}

function isForLinks({ definition, options }: FormFieldState, value: string): boolean {
  const { settings, isHidden } = definition;
  if (isHidden || settings.type === "password") return false;
  if (isTypedField(settings.type)) return true;
  if (settings.type === "date") return isCalendarDay(value);
  return options.some((option) => option.value === value);
}
