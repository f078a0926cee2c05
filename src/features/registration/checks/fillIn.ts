import type { Json } from "@/core/backend/protocol";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { RegistrationFieldKey } from "@/core/forms/registrationFieldKeys";
import { isCalendarDay } from "@/core/time/calendarDays";

type KnownValues = { readonly [Key in RegistrationFieldKey]?: string | undefined };

/** Values that `fillIn` has set, by field, as opposed to typed ones. */
const filledIn = new WeakMap<FormFieldState, Json>();

/**
 * Fills in fields with data found through a personal number, an address or a photographed identity
 * document. A missing value only clears the field if `fillIn` had set it: what the player has typed
 * stays.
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
