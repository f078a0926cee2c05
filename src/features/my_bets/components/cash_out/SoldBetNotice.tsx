import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

/** Replaces the forms for cashing out when the bet has been settled or sold. */
export function SoldBetNotice() {
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <View style={[styles.area, { paddingBottom: insets?.bottom }]}>
      <EmptyStateView
        drawing="receipt"
        title={translate("COUPON.CASH_OUT.GONE.TITLE")}
        text={translate("COUPON.CASH_OUT.GONE.TEXT")}
      />
    </View>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1 } });
