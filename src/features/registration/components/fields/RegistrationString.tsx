import type { InputMask } from "@/core/forms/createInputMask";
import type { FieldSettings } from "@/core/forms/fieldEntries";
import type { CustomTextFieldProps } from "@/ui_kit/fields/CustomTextField";
import type { FieldViewProps } from "./FieldViewProps";
import { FormTextField } from "./FormTextField";

const onlyDigits: InputMask = (text) => text.replace(/\D/g, "");

/** A line of text. */
export function RegistrationString(props: FieldViewProps) {
  const { field } = props;
  const { keys, settings } = field.definition;
  if (settings.type !== "string") return null;
  const mask = settings.mask ?? (settings.onlyNumbers ? onlyDigits : undefined);
  return (
    <FormTextField
      {...props}
      inputMode={keys.includes("email") ? "email" : inputModeOf(settings)}
      infoTextKey={settings.labelInformTooltip}
      maxLength={85}
      onChanged={(text) => field.setValue(mask ? mask(text) : text)}
    />
  );
}

const inputModeOf = (settings: FieldSettings<"string">): CustomTextFieldProps["inputMode"] =>
  settings.onlyNumbers && !settings.mask ? "numeric" : "text";
