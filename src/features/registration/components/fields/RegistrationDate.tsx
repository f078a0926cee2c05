import { addYears } from "date-fns/addYears";
import { translate } from "@/core/localization/translate";
import { toCalendarDay, today } from "@/core/time/calendarDays";
import { CustomDateField } from "@/ui_kit/fields/CustomDateField";
import type { FieldViewProps } from "./FieldViewProps";
import { useFormField } from "./useFormField";

/** How many years ahead a date may be: no identity document is valid for longer. */
const yearsAhead = 26;

/** The field for a date of birth, or for a date on an identity document. */
export function RegistrationDate({ field, onNext }: FieldViewProps) {
  const { keys, settings } = field.definition;
  const { value, isEnabled, errorText } = useFormField(field);
  if (settings.type !== "date") return null;
  const { title, label, hint, dateRangeFromNow } = settings;
  const isBirthday = keys.includes("birth_date") && !dateRangeFromNow;
  return (
    <CustomDateField
      label={translate(title || label)}
      hint={translate(hint || (title && label)) || undefined}
      value={value ? String(value) : undefined}
      isEnabled={isEnabled}
      errorText={errorText}
      firstDay={dateRangeFromNow ? today() : undefined}
      lastDay={isBirthday ? undefined : toCalendarDay(addYears(new Date(), yearsAhead))}
      onChanged={(day) => {
        field.setValue(day);
        onNext();
      }}
    />
  );
}
