/*
 * Connects a field's state to a text input: value, error and enabled state come from useFormField,
 * and edits go back through setValue. Specialised fields pass extra props, which are applied last
 * and so replace the defaults, including onChanged.
 */
import { translate } from "@/core/localization/translate";
import { CustomTextField, type CustomTextFieldProps } from "@/ui_kit/fields/CustomTextField";
import { autofillOf } from "./autofill";
import type { FieldViewProps } from "./FieldViewProps";
import { useFieldInput } from "./fieldFocus";
import { useFormField } from "./useFormField";

type Props = FieldViewProps & Partial<CustomTextFieldProps>;

/** The base of all fields with a text input. */
export function FormTextField({ field, form: _, onNext, ...more }: Props) {
  // The form is taken out of the props, so that `more` doesn't pass it on to the text input.
  const { keys, settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  const input = useFieldInput(field);
  // Not every type of field has these settings. An empty label counts as missing for the name,
  // which then falls back to the hint.
  const label = "label" in settings ? translate(settings.label) : undefined;
  const hint = "hint" in settings ? translate(settings.hint) : undefined;
  return (
    <CustomTextField
      ref={input}
      label={label}
      hint={hint}
      // Some forms have hints, but no labels.
      name={label || hint}
      value={String(value ?? "")}
      isEnabled={isEnabled}
      isValid={errorText === undefined}
      errorText={errorText}
      onChanged={field.setValue}
      onSubmitted={onNext}
      returnKeyType="next"
      submitBehavior="submit"
      autoCorrect={false}
      {...autofillOf(keys)}
      {...more}
    />
  );
}
