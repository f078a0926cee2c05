import type { FormFieldState } from "@/core/forms/FormFieldState";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";

/** The values of a field that components need. Re-renders when one of them changes. */
export function useFormField(field: FormFieldState) {
  const value = useNotifier(field, ({ value }) => value);
  const error = useNotifier(field, ({ error }) => error);
  const isEnabled = useNotifier(field, ({ canChange }) => canChange);
  return { value, isEnabled, errorText: error && translate(error.key, error.args) };
}
