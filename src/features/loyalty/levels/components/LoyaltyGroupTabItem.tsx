/*
 * Draws one tab of the group strip: the group's picture above its name. The selected tab has a
 * heavier name in another colour and a line in the group's own colour.
 */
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
        size="caption"
        weight={isSelected ? 600 : 500}
        color={isSelected ? "textPrimary" : "textSecondary"}
        numberOfLines={2}
        allowFontScaling={false}
        style={styles.name}
      >
        {nameLoyaltyGroup(group)}
      </AppText>
      {isSelected && (
        <View style={[styles.line, { backgroundColor: parseHexColor(group.levelColor) }]} />
      )}
    </View>
  </View>
);

/**
 * The heights are tight: of 72, 5 are padding and 35 the picture's size, which leaves 32 for
 * title. Less its padding of 2 that's 30, enough for two lines of 14, but not for scaled fonts,
 * hence allowFontScaling={false}. The coloured line is placed absolutely, so it doesn't shift the
 * name when it appears.
 */
const styles = StyleSheet.create({
  // Wider only for long names: two lines of them are all that the strip has room for.
  tab: {
    minWidth: 96,
    maxWidth: 160,
    height: 72,
    alignItems: "center",
    paddingTop: 5,
    paddingHorizontal: 4,
  },
  title: { flex: 1, justifyContent: "center", paddingBottom: 2 },
  name: { lineHeight: 14, textAlign: "center" },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 2 },
});
