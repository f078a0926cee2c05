import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  /** The height of the row, and of each child. */
  readonly height: number;
  /** Aligns the children to the row's end, in the same order. */
  readonly isAtEnd?: boolean;
  readonly children: ReactNode;
}

/** As many children side by side as fit. The others wrap to lines that are clipped. */
export const FittingRow = ({ height, isAtEnd = false, children }: Props) => (
  <View style={[styles.row, isAtEnd && styles.atEnd, { height }]}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 4, overflow: "hidden" },
  atEnd: { justifyContent: "flex-end" },
});
