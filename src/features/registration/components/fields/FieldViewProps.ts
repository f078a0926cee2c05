import type { FormFieldState } from "@/core/forms/FormFieldState";
import type { RegistrationForm } from "@/core/forms/RegistrationForm";

/** What draws one field of a form. It listens to the field itself, so the others rest. */
export interface FieldViewProps {
  readonly field: FormFieldState;
  readonly form: RegistrationForm;
  /** The player is done here: the cursor goes on, or the keyboard closes. */
  readonly onNext: () => void;
}
