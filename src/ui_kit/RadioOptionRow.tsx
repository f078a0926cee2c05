/*
 * Shows the options as radio buttons in a row and leaves the choice to the parent: a tap only
 * reports the value, and the mark moves once `selected` comes back changed.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "./AppText";
import { CustomTapArea } from "./CustomTapArea";

interface Props<Value> {
  /**
   * The values serve as React keys, so they must be unique within the row.
   */
  readonly options: readonly { readonly value: Value; readonly label: string }[];
  readonly selected: Value;
  readonly onChanged: (value: Value) => void;
}

/** A few options side by side, one of them chosen. */
export function RadioOptionRow<Value extends string | number>(props: Props<Value>) {
  const { options, selected, onChanged } = props;
  // The touch area grows only upwards and downwards, as neighbours stand 8 apart and would overlap
  // sideways. A tap on the chosen option calls `onChanged` too.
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

function RadioMark({ isSelected }: { readonly isSelected: boolean }) {
  const colors = useAppTheme();
  const color = colors[isSelected ? "accentIcon" : "iconSecondary"];
  return (
    <View style={[styles.ring, { borderColor: color }]}>
      {isSelected && <View style={[styles.dot, { backgroundColor: color }]} />}
    </View>
  );
}

/**
 * The ring of 20 has 17 inside its border of 1.5, which leaves 2.5 around the dot of 12. Each
 * radius is half the width, so both are round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  option: { flexDirection: "row", alignItems: "center", gap: 8, paddingEnd: 8, flexShrink: 1 },
  ring: {
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: 10,
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
