import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";

/** Between the outcomes of a placed bet that is being changed, and those that are added to it. */
export const NewEventsDivider = () => (
  <View style={styles.line}>
    <View style={styles.side}>
      <HairlineDivider />
    </View>
    <AppText weight={500} color="textSecondary">
      {translate("COUPON.NEW_EVENTS_DIVIDER.TITLE")}
    </AppText>
    <View style={styles.side}>
      <HairlineDivider />
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, padding: 8 },
  side: { flex: 1 },
});
