/*
 * Shows the month and year between two arrows, and turns taps into requests to the parent, which
 * owns both the month and the open picker. The arrows ask for a neighbouring month and are
 * disabled where the calendar's range ends. The two names open and close their pickers, which are
 * drawn elsewhere.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { CalendarDay, CalendarPeriod } from "@/core/time/calendarDays";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";
import { RotatingChevron } from "../rows/RotatingChevron";
import { AppText } from "../text/AppText";
import { firstOfMonth, monthOf, nextMonth, yearOf } from "./calendarMonths";

type Picker = "month" | "year" | undefined;

interface Props {
  /**
   * Any day of the month will do; it's reduced to the month's first day before it's compared.
   */
  readonly month: CalendarDay;
  readonly reach: CalendarPeriod;
  /** The picker that covers the days, if any. */
  readonly picker: Picker;
  /**
   * Receives `undefined` when the open picker is to be closed.
   */
  readonly onPickerChanged: (picker: Picker) => void;
  /**
   * Receives the first day of the neighbouring month. That day can lie before `reach.start`: with
   * a range from 2026-01-15, going back from February gives 2026-01-01.
   */
  readonly onMonthChanged: (month: CalendarDay) => void;
  readonly testName: string;
}

/** Shows the current month, with buttons to change month and year. */
export function CalendarHeader(props: Props) {
  const { month, reach, picker, onPickerChanged, onMonthChanged, testName } = props;
  // Days compare correctly as text, since year, month and day stand in this order with fixed
  // lengths. With a range from 2026-01-15 to 2026-03-14, January can't go back, because 2026-01-01
  // isn't after the start, and March can't go forward, because its first day equals that of the
  // last month.
  const first = firstOfMonth(month);
  const number = monthOf(month);
  // Tapping the name of the open picker closes it; tapping the other name switches pickers
  // directly.
  const toggle = (next: Picker) => onPickerChanged(picker === next ? undefined : next);
  return (
    <View style={styles.bar}>
      <Arrow
        icon="chevronBack"
        label={translate("CALENDAR.PREVIOUS_MONTH")}
        isEnabled={first > reach.start}
        onTap={() => onMonthChanged(nextMonth(month, -1))}
        testID={`${testName}_Icon_AppIcons.left`}
      />
      <View style={styles.names}>
        <Name
          text={translate(`COMPONENTS.CALENDAR.MONTH_${number}`)}
          isOpen={picker === "month"}
          onTap={() => toggle("month")}
          testID={`${testName}_DropdownButton_Month_${number}`}
        />
        <Name
          text={String(yearOf(month))}
          isOpen={picker === "year"}
          onTap={() => toggle("year")}
          testID={`${testName}_DropdownButton_Year_${yearOf(month)}`}
        />
      </View>
      <Arrow
        icon="chevronForward"
        label={translate("CALENDAR.NEXT_MONTH")}
        isEnabled={first < firstOfMonth(reach.end)}
        onTap={() => onMonthChanged(nextMonth(month, 1))}
        testID={`${testName}_Icon_AppIcons.right`}
      />
    </View>
  );
}

interface ArrowProps {
  readonly icon: "chevronBack" | "chevronForward";
  readonly label: string;
  readonly isEnabled: boolean;
  readonly onTap: () => void;
  readonly testID: string;
}

/**
 * The label is on the tap area because the icon has no text to read out, while the test id is on
 * the icon.
 */
const Arrow = ({ icon, label, isEnabled, onTap, testID }: ArrowProps) => (
  <CustomTapArea label={label} isEnabled={isEnabled} onTap={onTap} style={styles.arrow}>
    <AppIcon
      name={icon}
      size={16}
      color={isEnabled ? "iconPrimary" : "inactiveBorder"}
      testID={testID}
    />
  </CustomTapArea>
);

interface NameProps {
  readonly text: string;
  readonly isOpen: boolean;
  readonly onTap: () => void;
  readonly testID: string;
}

/**
 * `aria-expanded` tells screen readers what the chevron shows: whether the picker is open.
 */
const Name = ({ text, isOpen, onTap, testID }: NameProps) => (
  <CustomTapArea aria-expanded={isOpen} onTap={onTap} testID={testID} style={styles.name}>
    <AppText size="title" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
      {text}
    </AppText>
    <RotatingChevron isOpen={isOpen} />
  </CustomTapArea>
);

/**
 * `flexShrink` lets a long month name be cut to its one line instead of pushing the arrows aside.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", height: 56 },
  arrow: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  names: { flex: 1, flexDirection: "row", justifyContent: "center", gap: 8 },
  name: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    flexShrink: 1,
  },
});
