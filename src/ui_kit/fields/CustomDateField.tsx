import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { type CalendarDay, formatCalendarDay } from "@/core/time/calendarDays";
import { CustomDropDown } from "./CustomDropDown";

interface Props {
  readonly label: string;
  readonly value: CalendarDay | undefined;
  /** Called when the player returns from the calendar. */
  readonly onChanged: (day: CalendarDay) => void;
  readonly hint?: string;
  readonly errorText?: string;
  readonly isEnabled?: boolean;
  /** `firstDay` and `lastDay` default to the range of birthdays of people old enough to play. */
  readonly firstDay?: CalendarDay;
  readonly lastDay?: CalendarDay;
}

/** A date field, which opens a calendar. */
export function CustomDateField(props: Props) {
  const { label, value, onChanged, firstDay, lastDay } = props;
  const { hint = translate("DATE_PICKER.DATE_HINT"), errorText, isEnabled } = props;
  const choose = async () =>
    (await openPage("CustomCalendar", { title: label, day: value, firstDay, lastDay })) ?? value;
  return (
    <CustomDropDown
      icon="calendar"
      label={label}
      value={value}
      textOf={formatCalendarDay}
      choose={choose}
      onChanged={onChanged}
      hint={hint}
      errorText={errorText}
      isEnabled={isEnabled}
    />
  );
}
