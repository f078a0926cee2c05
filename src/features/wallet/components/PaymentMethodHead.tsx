/*
 * Shows the logo of a chosen payment system beside the text that fits the direction: the deposit
 * text for deposits, the withdrawal text otherwise. It keeps no state and hands the text key on
 * untranslated, because PaymentInfoText decides whether there's anything to show for it.
 */
import { StyleSheet, View } from "react-native";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";
import { PaymentInfoText } from "./PaymentInfoText";
import { PaymentLogo } from "./PaymentLogo";

interface Props {
  readonly system: PaymentSystemModel;
  readonly direction: PaymentDirection;
}

/** Whom the player pays with, and what there is to know about it. */
export function PaymentMethodHead({ system, direction }: Props) {
  const isDeposit = direction === "deposit";
  return (
    <View style={styles.row}>
      <PaymentLogo
        image={system.image}
        testID={`DepositMakeMethod_CachedNetworkImage_${system.name}`}
      />
      <View style={styles.text}>
        <PaymentInfoText
          textKey={isDeposit ? system.depositInfoTextKey : system.withdrawInfoTextKey}
        />
      </View>
    </View>
  );
}

/**
 * The text takes the width that the logo leaves, so long texts wrap instead of pushing past the
 * edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flex: 1, paddingEnd: 8 },
});
