/*
 * Builds on the plain text field for numbers that tell gender and birth date: each change is
 * stored, validated and then handed to fillFromNumber.
 */
import type { CustomTextFieldProps } from "@/ui_kit/fields/CustomTextField";
import {
  fillFromNumber,
  lengthOfNumber,
  type PersonalNumberKind,
} from "../../checks/fillFromNumber";
import { onlyDigits } from "../../checks/onlyDigits";
import type { FieldViewProps } from "../fields/FieldViewProps";
import { FormTextField } from "../fields/FormTextField";

interface Props extends FieldViewProps, Partial<CustomTextFieldProps> {
  readonly kind: PersonalNumberKind;
}

/** A personal number, which also fills in the date of birth and the gender. */
export function PersonalNumberField({ kind, ...props }: Props) {
  const { field, form } = props;
  return (
    <FormTextField
      {...props}
      inputMode="numeric"
      maxLength={lengthOfNumber(kind)}
      formatters={[onlyDigits(lengthOfNumber(kind))]}
      onChanged={(text) => {
        // This handler replaces the one FormTextField has by default, so the value must be stored
        // here.
        field.setValue(text);
        field.validate();
        // Called for unfinished and invalid numbers as well, since those take back what an earlier
        // number has filled in.
        fillFromNumber(form, kind, text);
      }}
    />
  );
}
