import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CalendarDay, CalendarPeriod } from "@/core/time/calendarDays";
import { CalendarHeader } from "./CalendarHeader";
import { firstOfMonth, isWithin, monthInYear, monthOf, yearOf } from "./calendarMonths";
import { MonthGrid } from "./MonthGrid";
import { MonthPicker } from "./MonthPicker";
import { YearPicker } from "./YearPicker";

interface Props {
  /** Any day of the month to show. */
  readonly month: CalendarDay;
  readonly onMonthChanged: (month: CalendarDay) => void;
  /** The first and last day of the calendar. All days between can be tapped. */
  readonly reach: CalendarPeriod;
  /** While a period is being selected: the days that can complete it; others are faint. */
  readonly open?: CalendarPeriod;
  readonly chosen: CalendarPeriod | undefined;
  readonly onDayTap: (day: CalendarDay) => void;
  /** Prefix of all test ids. */
  readonly testName: string;
}

/**
 * A month calendar. Tapping the month's name or the year opens a picker, so that distant dates are quick
 * to reach.
 */
export function MonthCalendar(props: Props) {
  const { month, onMonthChanged, reach, open, testName } = props;
  const [picker, setPicker] = useState<"month" | "year">();
  const show = (next: CalendarDay) => {
    setPicker(undefined);
    onMonthChanged(next);
  };
  return (
    <View>
      <CalendarHeader
        month={month}
        reach={reach}
        picker={picker}
        onPickerChanged={setPicker}
        onMonthChanged={show}
        testName={testName}
      />
      <View style={styles.body}>
        {picker === undefined && (
          <MonthGrid
            month={month}
            reach={reach}
            open={open}
            chosen={props.chosen}
            onDayTap={props.onDayTap}
            testName={testName}
          />
        )}
        {picker === "month" && (
          <MonthPicker
            current={monthOf(month)}
            isOpen={(number) => {
              const first = monthInSameYear(month, number);
              return isWithin(first, { start: firstOfMonth(reach.start), end: reach.end });
            }}
            onChosen={(number) => show(monthInSameYear(month, number))}
            testName={testName}
          />
        )}
        {picker === "year" && (
          <YearPicker
            first={yearOf(reach.start)}
            last={yearOf(reach.end)}
            current={yearOf(month)}
            onChosen={(year) => show(monthInYear(month, year, reach))}
            testName={testName}
          />
        )}
      </View>
    </View>
  );
}

const monthInSameYear = (month: CalendarDay, number: number): CalendarDay =>
  `${month.slice(0, 4)}-${String(number).padStart(2, "0")}-01`;

const styles = StyleSheet.create({
  // The height of the weekdays and six weeks. The pickers are as high.
  body: { height: 32 + 6 * 48, paddingHorizontal: 6 },
});
