import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useExclusion } from "@/core/feedback/useExclusion";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { isJoinOffered, onHeaderJoinNowTap, onHeaderLoginTap } from "../headerEntries";

/**
 * The buttons that guests see in place of a balance. Players who have excluded themselves only get the
 * login, which tells them when that's over.
 */
export function MainAppBarLoginRegButtons() {
  const login = translate("APP_BAR_BALANCE_BUTTON.LOGIN");
  const isExcluded = useExclusion() !== undefined;
  const join = isJoinOffered() && !isExcluded ? translate("APP_BAR_BALANCE_BUTTON.JOIN") : "";
  // On small phones, long texts would take the room of the search. A letter takes about 9 points.
  const isCompact = useWindowDimensions().width < 200 + 9 * (login + join).length;
  return (
    <View style={[styles.row, isCompact && styles.compact]}>
      <View style={styles.button}>
        <CustomButton
          style="outline"
          text={login}
          isCompact={isCompact}
          onTap={onHeaderLoginTap}
          testID="MainAppBarLoginRegButtons_LOGIN"
        />
      </View>
      {join !== "" && (
        <View style={styles.button}>
          <CustomButton
            style="secondary"
            text={join}
            isCompact={isCompact}
            onTap={onHeaderJoinNowTap}
            testID="MainAppBarLoginRegButtons_JOIN"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingEnd: 8 },
  compact: { gap: 4 },
  button: { flexShrink: 1 },
});
