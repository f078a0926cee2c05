/*
 * Offers the twelve months as a radio group and reports the number of the tapped one; the parent
 * decides which of them are enabled.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CalendarChoice } from "./CalendarChoice";

interface Props {
  /** 1 for January. */
  readonly current: number;
  /**
   * Asked for each month on every render, so it should be cheap.
   */
  readonly isOpen: (month: number) => boolean;
  readonly onChosen: (month: number) => void;
  readonly testName: string;
}

/**
 * Counted from 1, like `monthOf` and the translation keys, whereas `Date` counts months from 0.
 */
const months = Array.from({ length: 12 }, (_, i) => i + 1);

export function MonthPicker({ current, isOpen, onChosen, testName }: Props) {
  return (
    <View role="radiogroup" style={styles.grid}>
      {months.map((month) => {
        const name = translate(`COMPONENTS.CALENDAR.MONTH_${month}`);
        return (
          <CalendarChoice
            key={month}
            text={name}
            isCurrent={month === current}
            isEnabled={isOpen(month)}
            onTap={() => onChosen(month)}
            testID={`${testName}_DropdownMenuItem_Month_${name}`}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: "row", flexWrap: "wrap" } });
