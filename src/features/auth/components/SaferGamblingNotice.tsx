import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly isCompact: boolean;
}

/** What some countries want to stand below every login. */
export const SaferGamblingNotice = ({ isCompact }: Props) => (
  <View style={styles.column}>
    <AppText size="caption" color="textSecondary">
      {translate("LOGIN.SAFER_GAMBLING.DESCRIPTION")}
    </AppText>
    {!isCompact && (
      <View style={styles.row}>
        <AppIcon name="shield" size={35} color="iconSecondary" />
        <AppText size="small" weight={600} style={styles.text}>
          {translate("LOGIN_SAFE_GAMBLING.SAFER_GAMBLING_ADDICTIVE")}
        </AppText>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 12, marginTop: 8, marginHorizontal: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flex: 1 },
});
