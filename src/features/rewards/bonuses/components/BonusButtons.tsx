import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** The buttons of a bonus, side by side; nothing if there are none. */
export function BonusButtons({ children }: { readonly children: ReactNode }) {
  const buttons = Children.toArray(children);
  if (buttons.length === 0) return null;
  return (
    <View style={styles.row}>
      {buttons.map((button, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a button keeps its place.
        <View key={index} style={styles.button}>
          {button}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
});
