import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** What acts on the whole list below it, at its start and its end. */
export function GameListHeaderBar({ children }: { readonly children: ReactNode }) {
  return <View style={styles.bar}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingHorizontal: 16,
  },
});
