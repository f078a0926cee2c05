import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { type CalendarPeriod, formatCalendarPeriod } from "@/core/time/calendarDays";
import { CustomDropDown } from "./CustomDropDown";

interface Props {
  readonly label: string;
  readonly value: CalendarPeriod | undefined;
  /** Called when the player comes back from the calendar, with the period as it is then. */
  readonly onChanged: (period: CalendarPeriod) => void;
  readonly hint?: string;
  /** A month when left out. */
  readonly maxDays?: number;
  readonly labelTestID?: string;
  readonly testID?: string;
}

/** A field for the period of which a list shows something. */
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
