/*
 * Edits a day as text in the form model: the picked day goes to form.type, and the field shows
 * what the model then holds.
 */
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { isCalendarDay } from "@/core/time/calendarDays";
import { CustomDateField } from "@/ui_kit/fields/CustomDateField";
import type { RowProps } from "./PersonalInformationRowView";
import { useRowError } from "./useRowError";

/** A row whose value is a day. */
export function PersonalInformationDate({ form, row }: RowProps) {
  // Text that isn't a calendar day, such as an empty one, leaves the field without a value.
  const text = useNotifier(form, (it) => it.textOf(row));
  return (
    <CustomDateField
      label={translate(row.title)}
      value={isCalendarDay(text) ? text : undefined}
      errorText={useRowError(form, row)}
      onChanged={(day) => form.type(row, day)}
    />
  );
}
