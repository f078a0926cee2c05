import type { FormFieldState } from "@/core/forms/FormFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";

/**
 * Props of a component for one type of field. Each subscribes to its own field, so that the others don't
 * re-render.
 */
export interface FieldViewProps {
  readonly field: FormFieldState;
  readonly form: RegistrationForm;
  /** Moves the focus to the next field, or closes the keyboard. */
  readonly onNext: () => void;
}
