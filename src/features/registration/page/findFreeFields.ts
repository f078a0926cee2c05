import type { FormFieldState } from "@/core/forms/FormFieldState";
import { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";

/**
 * What others than the player may fill in: they have yet to read it, on this step or a later one, and
 * haven't filled it in themselves.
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
        // Behind another country's code, a number would be somebody else's.
        !(hasPhone && field.definition.settings.type === "country"),
    );
}
