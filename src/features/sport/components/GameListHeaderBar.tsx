import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** A bar above a list, with controls for the whole list at both ends. */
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
