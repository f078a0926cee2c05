/*
 * Passes each typed text through a mask before it reaches the field, so the stored value and the
 * shown one are already filtered.
 */
import type { InputMask } from "@/core/forms/createInputMask";
import type { FieldSettings } from "@/core/forms/fieldEntries";
import type { CustomTextFieldProps } from "@/ui_kit/fields/CustomTextField";
import type { FieldViewProps } from "./FieldViewProps";
import { FormTextField } from "./FormTextField";

/**
 * Drops everything but the digits 0 to 9: "1a2" becomes "12".
 */
const onlyDigits: InputMask = (text) => text.replace(/\D/g, "");
const asTyped: InputMask = (text) => text;

/** The field for one line of text, such as a name or an e-mail address. */
export function RegistrationString(props: FieldViewProps) {
  const { field } = props;
  const { keys, settings } = field.definition;
  if (settings.type !== "string") return null;
  // A mask from the settings replaces the digit filter, even if `onlyNumbers` is set too.
  const { mask = settings.onlyNumbers ? onlyDigits : asTyped } = settings;
  return (
    <FormTextField
      {...props}
      inputMode={keys.includes("email") ? "email" : inputModeOf(settings)}
      infoTextKey={settings.labelInformTooltip}
      maxLength={85}
      onChanged={(text) => field.setValue(mask(text))}
    />
  );
}

/**
 * A masked field gets the ordinary keyboard, as its mask may accept more than digits.
 */
const inputModeOf = (settings: FieldSettings<"string">): CustomTextFieldProps["inputMode"] =>
  settings.onlyNumbers && !settings.mask ? "numeric" : "text";
