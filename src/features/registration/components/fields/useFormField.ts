import type { FormFieldState } from "@/core/forms/FormFieldState";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";

/** What a field shows of its state. Draws anew when one of these changes. */
export function useFormField(field: FormFieldState) {
  const value = useNotifier(field, ({ value }) => value);
  const error = useNotifier(field, ({ error }) => error);
  const isEnabled = useNotifier(field, ({ canChange }) => canChange);
  return { value, isEnabled, errorText: error && translate(error.key, error.args) };
}
