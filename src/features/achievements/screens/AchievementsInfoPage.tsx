import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

const textOf = (key: string) => translate(`ACHIEVEMENTS.ACHIEVEMENTS_INFO_SCREEN.${key}`);

/** What achievements are, and how to read the page that lists them. */
export const AchievementsInfoPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("ACHIEVEMENTS.TITLE")} />
    <ScrollView contentContainerStyle={styles.content}>
      <AppText style={styles.text}>
        <AppText weight={600}>{textOf("TITLE")}</AppText> {textOf("FIRST_SENTENCE")}
      </AppText>
      <AchievementsIconLegend />
      <AppText style={styles.text}>{textOf("TEXT")}</AppText>
    </ScrollView>
  </View>
);

const signs: readonly { icon: IconName; color: ColorRole; text: string }[] = [
  { icon: "star", color: "accentIcon", text: "FIRST_ICON" },
  { icon: "boost", color: "positiveIcon", text: "SECOND_ICON" },
  { icon: "unlock", color: "positiveIcon", text: "THIRD_ICON" },
  { icon: "lock", color: "iconSecondary", text: "FORTH_ICON" },
];

function AchievementsIconLegend() {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.legend, { backgroundColor }]}>
      <AppText weight={600} role="heading">
        {textOf("ICON_TITLE")}
      </AppText>
      {signs.map(({ icon, color, text }) => (
        <View key={text} style={styles.sign}>
          <AppIcon name={icon} color={color} />
          <AppText style={styles.words}>{textOf(text)}</AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingVertical: 16, paddingHorizontal: 8, gap: 16 },
  text: { paddingHorizontal: 8 },
  legend: { gap: 12, padding: 8, paddingBottom: 12, borderRadius: 5 },
  sign: { flexDirection: "row", alignItems: "center", gap: 12 },
  words: { flex: 1 },
});
