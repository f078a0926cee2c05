import { cleanText, translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import type { FieldViewProps } from "./FieldViewProps";
import { useFormField } from "./useFormField";

/** More than these can't be in sight at once. */
const maxVisible = 10;

interface Props extends FieldViewProps {
  /** Where the form's title stands elsewhere. */
  readonly label?: string;
}

/** One of several: a country, a currency, or whatever the form lists. */
export function RegistrationDropDown({ field, onNext, label }: Props) {
  const { settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  const options = useNotifier(field, ({ options }) => options);
  if (!("pageTitle" in settings)) return null;
  const { title, pageTitle, hintText } = settings;
  const chosen = options.find((option) => option.value === value);
  // Even a single one is the player's to choose: it may be a declaration.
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
