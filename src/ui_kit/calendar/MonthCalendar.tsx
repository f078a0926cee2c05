import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CalendarDay, CalendarPeriod } from "@/core/time/calendarDays";
import { CalendarHeader } from "./CalendarHeader";
import { firstOfMonth, isWithin, monthInYear, monthOf, yearOf } from "./calendarMonths";
import { MonthGrid } from "./MonthGrid";
import { MonthPicker } from "./MonthPicker";
import { YearPicker } from "./YearPicker";

interface Props {
  /** Any day of the month that is shown. */
  readonly month: CalendarDay;
  readonly onMonthChanged: (month: CalendarDay) => void;
  /** How far the calendar goes. Every day of it can be tapped. */
  readonly reach: CalendarPeriod;
  /** For a period: the days that go with what is chosen already; others are faint. */
  readonly open?: CalendarPeriod;
  readonly chosen: CalendarPeriod | undefined;
  readonly onDayTap: (day: CalendarDay) => void;
  /** Begins the names by which tests find its parts. */
  readonly testName: string;
}

/** A month to choose days from. Its name and its year lead to others, decades away if need be. */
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
  // Weekdays and six weeks. The pickers take the same room.
  body: { height: 32 + 6 * 48, paddingHorizontal: 6 },
});
