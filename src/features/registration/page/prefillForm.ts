import type { FormFieldState } from "@/core/forms/FormFieldState";
import { isTypedField } from "@/core/forms/fieldEntries";
import { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";
import type { RegistrationFieldKey } from "@/core/forms/registrationFieldKeys";
import { isCalendarDay } from "@/core/time/calendarDays";
import { findFreeFields } from "./findFreeFields";

/**
 * Fields that tell who has referred the player. They hold nothing personal, so the player needn't read
 * them.
 */
const senderKeys: readonly RegistrationFieldKey[] = ["btag", "promo_code", "loyalty_code"];

const isOfSender = ({ definition: { keys } }: FormFieldState) =>
  keys.length > 0 && keys.every((key) => senderKeys.includes(key));

/**
 * Fills in the values of a link. Anyone can write a link, so it can't fill in what the player won't read
 * before sending it, except who has referred them. It also can't tick a checkbox or choose a password.
 * Values that the player has entered stay, and so do the steps before this one.
 */
export function prefillForm(
  form: RegistrationForm,
  values: Readonly<Record<string, string>>,
  stepIndex = 0,
) {
  const free = findFreeFields(form, stepIndex);
  const numbers: (() => void)[] = [];
  for (const [key, value] of Object.entries(values)) {
    const field = form.find(key);
    if (!field || !isForLinks(field, value)) continue;
    if (!isOfSender(field) && !free.includes(field)) continue;
    if (field instanceof PhoneFieldState) numbers.push(() => field.takeWhole(value));
    else field.setValue(value);
  }
  // Phone numbers come last, since their format depends on the country.
  for (const fill of numbers) fill();
}

function isForLinks(field: FormFieldState, value: string): boolean {
  const { settings, isHidden, initialValue } = field.definition;
  if (isHidden) return !initialValue && isOfSender(field);
  if (settings.type === "password") return false;
  if (isTypedField(settings.type)) return true;
  if (settings.type === "date") return isCalendarDay(value);
  return field.options.some((option) => option.value === value);
}
