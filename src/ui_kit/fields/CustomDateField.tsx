import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { type CalendarDay, formatCalendarDay } from "@/core/time/calendarDays";
import { CustomDropDown } from "./CustomDropDown";

interface Props {
  readonly label: string;
  readonly value: CalendarDay | undefined;
  /** Called when the player comes back from the calendar, with the day as it is then. */
  readonly onChanged: (day: CalendarDay) => void;
  readonly hint?: string;
  readonly errorText?: string;
  readonly isEnabled?: boolean;
  /** Without them it's a birthday of someone old enough to play. */
  readonly firstDay?: CalendarDay;
  readonly lastDay?: CalendarDay;
}

/** A field for a day, which the player finds in a calendar. */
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
