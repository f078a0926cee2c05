/*
 * Draws one day as a tappable cell: a fixed square in the middle with a stretching strip on each
 * side. The day's place in the chosen period and in its week decides which strips are filled and
 * which corners of the square stay round, so neighbouring cells join into one band without knowing
 * of each other. The cell keeps no state; a tap goes up to the parent together with the day.
 */
import { StyleSheet, View } from "react-native";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { pickedState } from "@/core/platform/pickedState";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { type CalendarDay, type CalendarPeriod, startOfDay } from "@/core/time/calendarDays";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppText } from "../text/AppText";
import { isWithin } from "./calendarMonths";

interface Props {
  readonly day: CalendarDay;
  readonly isToday: boolean;
  readonly isEnabled: boolean;
  readonly isFaint: boolean;
  readonly chosen: CalendarPeriod | undefined;
  readonly isFirstOfWeek: boolean;
  readonly isLastOfWeek: boolean;
  readonly onTap: (day: CalendarDay) => void;
  readonly testID: string;
}

/**
 * A day in the calendar. The selected period is a band across its days, interrupted at the end of each
 * week.
 */
export function CalendarDayCell(props: Props) {
  const { day, isToday, isEnabled, isFaint, chosen, isFirstOfWeek, isLastOfWeek } = props;
  const colors = useAppTheme();
  // Both ends count as inside, so a period of a single day gets a filled square, with no strip on
  // either side.
  const isInPeriod = chosen !== undefined && isWithin(day, chosen);
  const isEnd = day === chosen?.start || day === chosen?.end;
  // For a period from Wednesday the 11th to Friday the 13th, the 11th only goes on, the 12th goes
  // both ways and the 13th only goes back. At the edge of a week the strip stays empty and the
  // corners stay round, although the period continues in the next row.
  const goesBack = isInPeriod && day !== chosen.start && !isFirstOfWeek;
  const goesOn = isInPeriod && day !== chosen.end && !isLastOfWeek;
  const band = colors.calendarRangeFill;
  const date = startOfDay(day);
  // Applies to days that aren't an end of the period; the ends have their own text colour, even
  // when faint.
  const usual = isFaint ? "faintText" : "textPrimary";
  return (
    <CustomTapArea
      label={`${dateFormatPattern(date, "weekDay")}, ${dateFormatPattern(date, "dayMonthFullYear")}`}
      {...pickedState(isInPeriod)}
      isEnabled={isEnabled}
      onTap={() => props.onTap(day)}
      testID={props.testID}
      style={styles.cell}
    >
      <View style={[styles.side, goesBack && { backgroundColor: band }]} />
      <View
        style={[
          styles.day,
          isInPeriod && { backgroundColor: band },
          goesBack && styles.openStart,
          goesOn && styles.openEnd,
        ]}
      >
        <View
          style={[
            styles.mark,
            isToday && { borderWidth: 1, borderColor: colors.inactiveBorder },
            isEnd && { backgroundColor: colors.calendarSelectedDayFill, borderWidth: 0 },
          ]}
        >
          <AppText
            size="title"
            weight={isEnd || isToday ? 600 : 400}
            color={isEnd ? "calendarSelectedDayText" : usual}
            maxFontSizeMultiplier={1.2}
          >
            {date.getDate()}
          </AppText>
        </View>
      </View>
      <View style={[styles.side, goesOn && { backgroundColor: band }]} />
    </CustomTapArea>
  );
}

/**
 * Strips and square have the same height, so the band has straight edges. Only corners that touch
 * a filled strip are squared off; otherwise the background would show through between them.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, flexDirection: "row", alignItems: "center" },
  side: { flex: 1, height: 40 },
  day: { width: 40, height: 40, borderRadius: 5 },
  openStart: { borderTopStartRadius: 0, borderBottomStartRadius: 0 },
  openEnd: { borderTopEndRadius: 0, borderBottomEndRadius: 0 },
  mark: { flex: 1, alignItems: "center", justifyContent: "center", borderRadius: 5 },
});
