import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { type CalendarPeriod, formatCalendarPeriod } from "@/core/time/calendarDays";
import { CustomDropDown } from "./CustomDropDown";

interface Props {
  readonly label: string;
  readonly value: CalendarPeriod | undefined;
  /** Called when the player returns from the calendar. */
  readonly onChanged: (period: CalendarPeriod) => void;
  readonly hint?: string;
  /** A month by default. */
  readonly maxDays?: number;
  readonly labelTestID?: string;
  readonly testID?: string;
}

/** A field for a range of days, such as to filter a list by date. */
export function CustomPeriodField(props: Props) {
  const { label, value, onChanged, maxDays } = props;
  const { hint = translate("DATE_PICKER.PERIOD_HINT") } = props;
  return (
    <CustomDropDown
      icon="calendar"
      label={label}
      value={value}
      textOf={formatCalendarPeriod}
      choose={async () =>
        (await openPage("CustomRoundedCalendar", { title: label, period: value, maxDays })) ?? value
      }
      onChanged={onChanged}
      hint={hint}
      labelTestID={props.labelTestID}
      testID={props.testID}
    />
  );
}
