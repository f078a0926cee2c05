import type { FormFieldState } from "@/core/forms/FormFieldState";
import { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";

/**
 * Fields that may be filled in for the player: on this step or a later one, so that they'll read them,
 * and without a value of their own.
 */
export function findFreeFields(
  { steps }: RegistrationForm,
  stepIndex: number,
): readonly FormFieldState[] {
  const hasPhone = steps
    .flatMap(({ fields }) => fields)
    .some((field) => field instanceof PhoneFieldState && field.value);
  return steps
    .slice(stepIndex)
    .flatMap(({ fields }) => fields)
    .filter(
      (field) =>
        !(field.isChosen && field.value) &&
        // With another country code, the phone number would be somebody else's.
        !(hasPhone && field.definition.settings.type === "country"),
    );
}
