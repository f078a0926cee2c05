import { useRef } from "react";
import { type LayoutChangeEvent, ScrollView, StyleSheet } from "react-native";
import { CalendarChoice } from "./CalendarChoice";

interface Props {
  readonly first: number;
  readonly last: number;
  readonly current: number;
  readonly onChosen: (year: number) => void;
  readonly testName: string;
}

const rowHeight = 48;

/**
 * All years of a calendar. Opens with the current one in the middle, and half a row cut off at the top:
 * otherwise the list wouldn't look scrollable upwards.
 */
export function YearPicker({ first, last, current, onChosen, testName }: Props) {
  const list = useRef<ScrollView>(null);
  const years = Array.from({ length: last - first + 1 }, (_, i) => first + i);
  const place = ({ nativeEvent }: LayoutChangeEvent) => {
    const row = Math.floor((current - first) / 3);
    const rowsAbove = Math.floor(row + 0.5 - nativeEvent.layout.height / rowHeight / 2);
    const y = rowsAbove > 0 ? (rowsAbove + 0.5) * rowHeight : 0;
    list.current?.scrollTo({ y, animated: false });
  };
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      ref={list}
      role="radiogroup"
      onLayout={place}
      contentContainerStyle={styles.grid}
    >
      {years.map((year) => (
        <CalendarChoice
          key={year}
          text={String(year)}
          isCurrent={year === current}
          onTap={() => onChosen(year)}
          testID={`${testName}_DropdownMenuItem_Year_${year}`}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // The picker is 320 high. With this padding, it also shows half a row at the top when it's scrolled to
  // its end.
  grid: { flexDirection: "row", flexWrap: "wrap", paddingBottom: 8 },
});
