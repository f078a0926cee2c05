/*
 * Shows the unlocked counter with its caption, and an icon that opens the page about achievements.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { AchievementsCounter } from "./AchievementsCounter";

export const AchievementsHeader = () => (
  <View style={styles.row}>
    <AchievementsCounter />
    <AppText size="title" weight={600} numberOfLines={1} style={styles.words}>
      {translate("ACHIEVEMENTS.UNLOCKED")}
    </AppText>
    <CustomTapArea
      label={translate("ACHIEVEMENTS.ABOUT")}
      hitSlop={12}
      onTap={() => openPage("AchievementsInfoPage")}
    >
      <AppIcon name="info" size={20} color="iconSecondary" />
    </CustomTapArea>
  </View>
);

/**
 * The tap area's `hitSlop` of 12 on each side brings the 20-point icon to 44 points, the full
 * height of this row. A lower row would leave part of it outside.
 */
const styles = StyleSheet.create({
  row: { height: 44, flexDirection: "row", alignItems: "center", gap: 6, paddingHorizontal: 16 },
  words: { flex: 1 },
});
