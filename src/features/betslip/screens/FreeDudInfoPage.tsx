/*
 * Shows a static help text: two paragraphs, then a legend that explains each icon. The texts come
 * from translations under one common prefix, and the legend is drawn from a table of icons. Apart
 * from the theme's background colour and the bottom inset, nothing is read from outside.
 */
import { useContext } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PageHeader } from "@/page_frame/PageHeader";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

/** The page explains these icons of the betslip. `name` is the key of the explanation. */
const icons: readonly {
  /**
   * Also the React key of the line, so it must be unique. The icon couldn't serve as key, because
   * the gift is listed twice.
   */
  readonly name: string;
  readonly icon: IconName;
  /**
   * The two gifts differ in nothing but this role.
   */
  readonly color: ColorRole;
}[] = [
  { name: "FIRST_ICON", icon: "gift", color: "accentIcon" },
  { name: "SECOND_ICON", icon: "warning", color: "warning" },
  { name: "THIRD_ICON", icon: "gift", color: "positiveIcon" },
  { name: "FOURTH_ICON", icon: "boost", color: "accentIcon" },
];

/**
 * `textOf("TITLE")` looks up `BONUSES.FREE_DUD_INFO_PAGE.TITLE`.
 */
const textOf = (name: string) => translate(`BONUSES.FREE_DUD_INFO_PAGE.${name}`);

/** Explains free bets and the icons that mark them. */
export function FreeDudInfoPage() {
  // Without a provider the context is null, while the library's `useSafeAreaInsets` would throw.
  // The bottom padding is then 16, and with an inset of 34 it's 50.
  const insets = useContext(SafeAreaInsetsContext);
  const { surfaceVariant: backgroundColor } = useAppTheme();
  // The highlighted term is nested in the paragraph's text, so that it flows in the same line. The
  // space after it has to be in the string, since JSX drops whitespace around line breaks.
  return (
    <>
      <PageHeader title={textOf("TITLE")} />
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: 16 + (insets?.bottom ?? 0) }]}
      >
        {["DESCRIPTION_1", "DESCRIPTION_2"].map((name) => (
          <AppText key={name} color="textSecondary" style={styles.words}>
            <AppText size="title" weight={500}>
              {textOf("FREE_DUD")}
            </AppText>
            {` ${textOf(name)}`}
          </AppText>
        ))}
        <View style={[styles.legend, { backgroundColor }]}>
          <AppText size="title" weight={600} role="heading">
            {textOf("ICON_TITLE")}
          </AppText>
          {icons.map(({ name, icon, color }) => (
            <View key={name} style={styles.line}>
              <AppIcon name={icon} size={20} color={color} />
              <AppText color="textSecondary" style={styles.text}>
                {textOf(name)}
              </AppText>
            </View>
          ))}
        </View>
      </ScrollView>
    </>
  );
}

/**
 * The indents add up: 8 from `content` plus 8 from `words` or `legend` make 16. `paddingVertical`
 * overrides `padding`, so the legend has 12 above and below but 8 at the sides. `flex` on `text`
 * makes long explanations wrap beside the icon.
 */
const styles = StyleSheet.create({
  // Boxes are indented by 8, texts by 16.
  content: { gap: 12, paddingTop: 12, paddingHorizontal: 8 },
  words: { paddingHorizontal: 8 },
  legend: { gap: 12, padding: 8, paddingVertical: 12, borderRadius: 5 },
  line: { flexDirection: "row", gap: 8 },
  text: { flex: 1 },
});
