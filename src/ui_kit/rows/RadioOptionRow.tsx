/*
 * Lays out one tappable option per entry, each with a mark and a label. The selection belongs to
 * the parent: a tap only reports the value, and the mark moves once `selected` comes back changed.
 */
import { StyleSheet, View } from "react-native";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppText } from "../text/AppText";
import { RadioMark } from "./RadioMark";

interface Props<Value> {
  /**
   * Values serve as React keys, so they must differ from each other.
   */
  readonly options: readonly { readonly value: Value; readonly label: string }[];
  readonly selected: Value;
  /**
   * Also called for a tap on the option that is already selected.
   */
  readonly onChanged: (value: Value) => void;
}

/** Radio buttons side by side. */
export function RadioOptionRow<Value extends string | number>(props: Props<Value>) {
  const { options, selected, onChanged } = props;
  return (
    <View role="radiogroup" style={styles.row}>
      {options.map(({ value, label }) => (
        <CustomTapArea
          key={value}
          role="radio"
          aria-checked={value === selected}
          hitSlop={{ top: 12, bottom: 12 }}
          onTap={() => onChanged(value)}
          style={styles.option}
        >
          <RadioMark isSelected={value === selected} />
          <AppText>{label}</AppText>
        </CustomTapArea>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  option: { flexDirection: "row", alignItems: "center", gap: 8, paddingEnd: 8, flexShrink: 1 },
});
