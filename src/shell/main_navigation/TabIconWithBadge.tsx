/*
 * Lays a small badge with the number of selections over the icon that it gets as children, and
 * listens to the betslip itself, so that a new pick needn't render its parent.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { CustomBadge } from "@/ui_kit/messages/CustomBadge";

interface Props {
  readonly children: ReactNode;
}

/** The icon of the betslip's tab, with the number of picks on its corner. */
export function TabIconWithBadge({ children }: Props) {
  const count = useController(BetslipController, ({ selections }) => selections.length);
  return (
    <View>
      {children}
      {count > 0 && (
        <View style={styles.corner}>
          <CustomBadge count={count} isSmall />
        </View>
      )}
    </View>
  );
}

/**
 * Placed absolutely, so the icon doesn't move when the badge comes or goes.
 */
const styles = StyleSheet.create({ corner: { position: "absolute", top: -4, start: 18 } });
