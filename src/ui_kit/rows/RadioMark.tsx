/*
 * Draws a ring of 20 and, if selected, a dot of 12 in its middle. The state comes from the parent;
 * no tap is handled here.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

/** The circle of a radio button. Not interactive. */
export function RadioMark({ isSelected }: { readonly isSelected: boolean }) {
  const colors = useAppTheme();
  // Ring and dot share one colour, so selection changes both the outline's colour and whether the
  // dot is there.
  const color = colors[isSelected ? "accentIcon" : "iconSecondary"];
  return (
    <View style={[styles.ring, { borderColor: color }]}>
      {isSelected && <View style={[styles.dot, { backgroundColor: color }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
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
