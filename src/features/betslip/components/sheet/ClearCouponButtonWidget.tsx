/*
 * Draws the button that empties the slip and guards it twice. It can't be tapped while a bet is
 * being placed, and a tap only opens an alert, whose destructive button runs `clear`.
 */
import { StyleSheet } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { BetslipController } from "../../BetslipController";

/**
 * Builds the alert's texts from the last part of their key, when the alert opens: "TITLE" is read
 * as `COUPON.CLEAR_COUPON_ALERT.TITLE`.
 */
const textOf = (name: string) => translate(`COUPON.CLEAR_COUPON_ALERT.${name}`);

/** Takes everything out of the slip, once the player has confirmed it. */
export function ClearCouponButtonWidget() {
  const betslip = useController(BetslipController);
  // Drives both `isEnabled` and the faded style, so the button looks disabled exactly while it is.
  const isPlacing = useNotifier(betslip.placement, ({ isPlacing }) => isPlacing);
  // Passed to the alert as a handler, not called by the tap itself. A cancelled alert therefore
  // neither logs the event nor changes the slip.
  const clear = () => {
    logAnalyticsEvent("dud_delete_all_from_coupon");
    betslip.clearAll();
  };
  const ask = () =>
    showAlert(textOf("TITLE"), {
      subtitle: textOf("SUB_TITLE"),
      primaryAction: { label: textOf("OK_BUTTON"), style: "destructive", onPressed: clear },
      lastAction: { label: textOf("CANCEL_BUTTON"), style: "cancel" },
    });
  return (
    <CustomTapArea
      hitSlop={{ top: 12, bottom: 12, left: 16, right: 16 }}
      isEnabled={!isPlacing}
      onTap={ask}
      style={[styles.button, isPlacing && styles.faded]}
    >
      <AppText numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {translate("COUPON.DELETE_ALL_BUTTON")}
      </AppText>
      <AppIcon
        name="trash"
        size={20}
        color="iconSecondary"
        testID="ClearCouponButtonWidget_IconButton_AppIcons.trash"
      />
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: "row", alignItems: "center", gap: 12 },
  faded: { opacity: 0.3 },
});
