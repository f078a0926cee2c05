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

/** All years of a calendar. It opens with the current one in its middle. */
export function YearPicker({ first, last, current, onChosen, testName }: Props) {
  const list = useRef<ScrollView>(null);
  const years = Array.from({ length: last - first + 1 }, (_, i) => first + i);
  const place = ({ nativeEvent }: LayoutChangeEvent) => {
    const row = Math.floor((current - first) / 3);
    const y = (row + 0.5) * 48 - nativeEvent.layout.height / 2;
    list.current?.scrollTo({ y: Math.max(0, y), animated: false });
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

const styles = StyleSheet.create({ grid: { flexDirection: "row", flexWrap: "wrap" } });
