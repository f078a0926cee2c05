import { StyleSheet, View } from "react-native";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { nameLoyaltyGroup } from "@/core/content/nameLoyaltyLevel";
import { AppText } from "@/ui_kit/text/AppText";
import { LevelPicture } from "../../components/LevelPicture";
import { parseHexColor } from "../parseHexColor";
import { groupPicture } from "./groupPicture";

interface Props {
  readonly group: LoyaltyLevelGroup;
  readonly isSelected: boolean;
}

/** One group in the strip above the levels. */
export const LoyaltyGroupTabItem = ({ group, isSelected }: Props) => (
  <View testID={`LoyaltyV2TabView_${group.title}_(isSelected=${isSelected})`} style={styles.tab}>
    <LevelPicture level={groupPicture(group)} size={35} />
    <View style={styles.title}>
      <AppText
        size="small"
        weight={isSelected ? 600 : 500}
        color={isSelected ? "textPrimary" : "textSecondary"}
        numberOfLines={1}
        allowFontScaling={false}
      >
        {nameLoyaltyGroup(group)}
      </AppText>
      {isSelected && (
        <View style={[styles.line, { backgroundColor: parseHexColor(group.levelColor) }]} />
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  tab: { width: 96, height: 72, alignItems: "center", paddingTop: 8, paddingHorizontal: 4 },
  title: { flex: 1, maxWidth: "100%", paddingTop: 4 },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 2 },
});
