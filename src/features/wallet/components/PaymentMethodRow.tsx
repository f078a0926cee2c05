/*
 * Draws one tappable line of the method list: logo, name, limits and an arrow. The limits come
 * from describeLimits for the current direction, and a tap hands the whole system back to the
 * list's owner. Nothing is remembered here.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";
import { describeLimits } from "./describeLimits";
import { PaymentLogo } from "./PaymentLogo";

interface Props {
  readonly system: PaymentSystemModel;
  readonly direction: PaymentDirection;
  readonly onChoose: (system: PaymentSystemModel) => void;
}

/** A payment method, with its limits and fee. */
export function PaymentMethodRow({ system, direction, onChoose }: Props) {
  const { divider: borderColor } = useAppTheme();
  // Empty if the method has neither bounds nor a fee or processing time to name; the second line
  // is then left out, and the name stands alone.
  const limits = describeLimits(system.info, direction);
  return (
    <CustomTapArea
      // The form takes a moment to cover the row: a second tap would open it twice.
      allowsRapidTaps={false}
      onTap={() => onChoose(system)}
      style={[styles.row, { borderColor }]}
    >
      <PaymentLogo
        image={system.image}
        testID={`PaymentSystemTabView_CachedNetworkImage_${system.name}`}
      />
      <View style={styles.texts}>
        <AppText weight={500} numberOfLines={2}>
          {system.displayName || system.name}
        </AppText>
        {limits !== "" && (
          <AppText size="small" color="textSecondary">
            {limits}
          </AppText>
        )}
      </View>
      <AppIcon name="chevronForward" size={12} color="iconSecondary" />
    </CustomTapArea>
  );
}

/**
 * A minimum and not a fixed height, because a name may take two lines. With less text the row is
 * 64 high, like a row of the skeleton.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 64,
    paddingVertical: 8,
    paddingStart: 8,
    paddingEnd: 16,
    borderBottomWidth: 1,
  },
  texts: { flex: 1 },
});
