import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BetslipController } from "../../BetslipController";
import { QuickDudSwitcherWidget } from "../quick/QuickDudSwitcherWidget";
import { ClearCouponButtonWidget } from "./ClearCouponButtonWidget";

/** Below the bets: the ways to begin anew, and to bet without a slip. */
export function SlipFoot() {
  const { edited } = useController(BetslipController);
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <ClearCouponButtonWidget />
      {!isEditing && <QuickDudSwitcherWidget />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 40,
    flexDirection: "row",
    // Large letters on a small phone take a line for each.
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
});
