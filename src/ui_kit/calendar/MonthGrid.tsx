/*
 * Lays out a month as weekday names above six weeks of day cells, and decides for each day whether
 * it can be tapped, looks faint or is left out. The chosen period is handed to the cells
 * unchanged, and each works out its own part of the band. Taps go straight to the parent's
 * callback.
 */
import { StyleSheet, View } from "react-native";
import { brandValues } from "@/core/brand/brandValues";
import { translate } from "@/core/localization/translate";
import { type CalendarDay, type CalendarPeriod, startOfDay, today } from "@/core/time/calendarDays";
import { AppText } from "../text/AppText";
import { CalendarDayCell } from "./CalendarDayCell";
import { isWithin, monthOf, monthWeeks } from "./calendarMonths";

interface Props {
  readonly month: CalendarDay;
  readonly reach: CalendarPeriod;
  /** While a period is being selected: the days that can complete it. */
  readonly open?: CalendarPeriod;
  readonly chosen: CalendarPeriod | undefined;
  readonly onDayTap: (day: CalendarDay) => void;
  readonly testName: string;
}

export function MonthGrid({ month, reach, open, chosen, onDayTap, testName }: Props) {
  // The first week also supplies the weekday names. `getDay()` gives 0 for Sunday, which `|| 7`
  // turns into 7, so the translation keys run from 1 for Monday to 7.
  const weeks = monthWeeks(month);
  const now = today();
  return (
    <View>
      <View aria-hidden style={styles.weekDays}>
        {weeks[0]?.map((day) => (
          <AppText
            key={day}
            size="caption"
            weight={600}
            color="textSecondary"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={styles.weekDay}
          >
            {translate(`COMPONENTS.CALENDAR.WEEK_DAY_${startOfDay(day).getDay() || 7}`)}
          </AppText>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week[0]} style={styles.week}>
          {week.map((day, index) => {
            // The month's number is enough without the year: six weeks can't reach the same month
            // of another year.
            const isOfMonth = monthOf(day) === monthOf(month);
            if (!isOfMonth && brandValues.hideOtherMonthDays) {
              // An empty cell of equal width keeps the remaining days below their weekday names.
              return <View key={day} style={styles.gap} />;
            }
            // Only `reach` decides about tapping. While a period is being selected, days outside
            // `open` are faint but still react, and days of other months inside it aren't faint:
            // with 2026-02-15 to 2026-04-15 open, the 5th of April looks normal in March's grid.
            const isEnabled = isWithin(day, reach);
            return (
              <CalendarDayCell
                key={day}
                day={day}
                isToday={day === now}
                isEnabled={isEnabled}
                isFaint={!isEnabled || (open ? !isWithin(day, open) : !isOfMonth)}
                chosen={chosen}
                isFirstOfWeek={index === 0}
                isLastOfWeek={index === 6}
                onTap={onDayTap}
                testID={`${testName}_Day_${startOfDay(day).getDate()}`}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}

/**
 * The weekdays and six weeks add up to 32 + 6 * 48 = 320, the fixed height of the calendar's body,
 * so these heights must change together with it.
 */
const styles = StyleSheet.create({
  weekDays: { flexDirection: "row", alignItems: "center", height: 32 },
  weekDay: { flex: 1, textAlign: "center" },
  week: { flexDirection: "row", height: 48 },
  gap: { flex: 1 },
});
