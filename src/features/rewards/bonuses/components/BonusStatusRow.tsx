import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BonusStatus } from "./BonusStatus";

interface Props extends ComponentProps<typeof BonusStatus> {
  /** A small button at the end. */
  readonly children?: ReactNode;
}

/** On a bonus' card: how far the player is with it. */
export const BonusStatusRow = ({ children, ...status }: Props) => (
  <View style={styles.row}>
    <View style={styles.status}>
      <BonusStatus {...status} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 24,
    pointerEvents: "box-none",
  },
  // Lets taps through to the card's tap area behind.
  status: { flex: 1, pointerEvents: "none" },
});
