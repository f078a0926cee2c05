import { cleanText, translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import type { FieldViewProps } from "./FieldViewProps";
import { useFormField } from "./useFormField";

/** Rows that fit on the screen. */
const maxVisible = 10;

interface Props extends FieldViewProps {
  /** Replaces the label of the form's configuration. */
  readonly label?: string;
}

/** A choice from a list, such as countries or currencies. */
export function RegistrationDropDown({ field, onNext, label }: Props) {
  const { settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  const options = useNotifier(field, ({ options }) => options);
  if (!("pageTitle" in settings)) return null;
  const { title, pageTitle, hintText } = settings;
  const chosen = options.find((option) => option.value === value);
  // Enabled while there's something to select. That includes a single option, which may be a
  // declaration.
  const isOpen = options.length > (chosen ? 1 : 0);
  return (
    <CustomOptionField
      label={label ?? translate(title)}
      pageTitle={translate(pageTitle) || undefined}
      hint={translate(hintText)}
      options={options}
      value={chosen}
      labelOf={({ trCode }) => cleanText(trCode)}
      isSearchable={options.length > maxVisible}
      isEnabled={isEnabled && isOpen}
      errorText={errorText}
      onChanged={(option) => {
        field.setValue(option.value);
        onNext();
      }}
      labelTestID={`RegistrationDropDown_WidgetTitle_${translate(title)}`}
    />
  );
}
