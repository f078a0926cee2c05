/*
 * Lays out a login button and, where joining is offered, a join button beside it. The tap handlers
 * and the decision to offer joining come from headerEntries; that decision is asked for anew on
 * each render.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { isJoinOffered, onHeaderJoinNowTap, onHeaderLoginTap } from "./headerEntries";

/** What guests see in place of a balance. */
export const MainAppBarLoginRegButtons = () => (
  <View style={styles.row}>
    <View style={styles.button}>
      <CustomButton
        style="outline"
        text={translate("APP_BAR_BALANCE_BUTTON.LOGIN")}
        onTap={onHeaderLoginTap}
        testID="MainAppBarLoginRegButtons_LOGIN"
      />
    </View>
    {isJoinOffered() && (
      <View style={styles.button}>
        <CustomButton
          style="secondary"
          text={translate("APP_BAR_BALANCE_BUTTON.JOIN")}
          onTap={onHeaderJoinNowTap}
          testID="MainAppBarLoginRegButtons_JOIN"
        />
      </View>
    )}
  </View>
);

/**
 * Both buttons may shrink, so that long translations share the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingEnd: 8 },
  button: { flexShrink: 1 },
});
