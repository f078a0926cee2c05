import type { Json } from "@/core/backend/protocol";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { RegistrationFieldKey } from "@/core/forms/registrationFieldKeys";
import { isCalendarDay } from "@/core/time/calendarDays";

type KnownValues = { readonly [Key in RegistrationFieldKey]?: string | undefined };

/** What stands in a field because somebody knew it, not because the player typed it. */
const filledIn = new WeakMap<FormFieldState, Json>();

/**
 * Fills in what a number, an address or a document tells. What it leaves open stays as the player has
 * typed it: only what was filled in here before is taken back.
 */
export function fillIn(form: RegistrationForm, values: KnownValues) {
  for (const [key, value] of Object.entries(values)) {
    const field = form.find(key);
    if (!field) continue;
    if (value && fits(field, value)) {
      filledIn.set(field, value);
      field.setValue(value);
    } else {
      const isOurs = filledIn.has(field) && filledIn.get(field) === field.value;
      filledIn.delete(field);
      if (isOurs) field.setValue(undefined);
    }
  }
}

function fits({ definition, options }: FormFieldState, value: string): boolean {
  if (definition.settings.type === "date") return isCalendarDay(value);
  return options.length === 0 || options.some((option) => option.value === value);
}
