/*
 * Draws the collapsed bar with a label and `CouponSummary`, and opens the slip's sheet on a tap.
 * The look depends on whether a placed bet is being edited, which is read from `edited`. A tap
 * passes `mayBet` first, then is tracked, and then opens the sheet.
 */
import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";
import { trackSlipOpened } from "../../placement/betslipEvents";
import { CouponSummary } from "./CouponSummary";
import { useCouponLabel } from "./useCouponLabel";

/** The collapsed slip: a bar at the bottom of a page. A tap opens the slip. */
export function CollapsedCouponWidget() {
  const betslip = useController(BetslipController);
  const { sheet, edited } = betslip;
  // A defined `state` means that a placed bet is being changed. The bar then takes the warning
  // colour and shows a pencil.
  const isEditing = useNotifier(edited, ({ state }) => state !== undefined);
  const colors = useAppTheme();
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  const label = useCouponLabel();
  const open = () => {
    // When `mayBet` returns false, the tap ends here: no opening is tracked and the sheet isn't
    // opened.
    if (!betslip.mayBet()) return;
    trackSlipOpened(betslip.selections);
    sheet.open();
  };
  return (
    <CustomTapArea
      onTap={open}
      style={[
        styles.bar,
        {
          paddingBottom,
          backgroundColor: colors[isEditing ? "betslipBarWarningFill" : "betslipBarFill"],
        },
      ]}
    >
      <View style={styles.arrow}>
        <AppIcon name="chevronUp" size={12} color="betslipBarIcon" />
      </View>
      {isEditing && <AppIcon name="pencil" size={20} color="betslipBarIcon" />}
      <View style={styles.texts}>
        <AppText
          size="title"
          weight={600}
          color="betslipBarText"
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          testID={`CollapsedCouponWidget_${label}`}
        >
          {label}
        </AppText>
        <CouponSummary color="betslipBarText" />
      </View>
    </CustomTapArea>
  );
}

/**
 * The arrow is positioned absolutely so that the texts stay centred in the whole bar. It covers 16
 * to 28 from the start, which is inside the padding of 44, so a long label can't run under it.
 */
const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    paddingHorizontal: 44,
    borderTopStartRadius: 10,
    borderTopEndRadius: 10,
  },
  arrow: { position: "absolute", top: 22, start: 16 },
  texts: { flexShrink: 1, alignItems: "center" },
});
