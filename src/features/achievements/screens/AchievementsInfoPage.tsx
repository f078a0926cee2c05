/*
 * Explains achievements in a short text with a legend of the marks used in the list. The legend
 * draws the marks with real components such as AchievementTag and ProgressLine, so it follows
 * their look. It needs the controller just for a sample picture and doesn't load the list itself.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { ProgressLine } from "@/ui_kit/rows/ProgressLine";
import { AppText } from "@/ui_kit/text/AppText";
import { AchievementsController } from "../AchievementsController";
import { AchievementPicture } from "../components/AchievementPicture";
import { AchievementTag } from "../components/AchievementTag";

/**
 * Takes the last part of a translation key, so "TITLE" reads
 * ACHIEVEMENTS.ACHIEVEMENTS_INFO_SCREEN.TITLE.
 */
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

/** The marks that achievements bear in the list. */
function AchievementsIconLegend() {
  const { surface: backgroundColor } = useAppTheme();
  // Borrows the locked picture of the first achievement that isn't completed. If the list hasn't
  // loaded, or the player has completed them all, there is none to borrow and the source is empty.
  const greyPicture = useController(
    AchievementsController,
    (it) => it.achievements.find(({ completed }) => !completed)?.lockedImageUrl ?? "",
  );
  return (
    <View style={[styles.legend, { backgroundColor }]}>
      <AppText weight={600} role="heading">
        {textOf("ICON_TITLE")}
      </AppText>
      <Sign text="FIRST_ICON">
        <AchievementTag name="NEW" />
      </Sign>
      <Sign text="SECOND_ICON">
        <View style={styles.line}>
          <ProgressLine share={0.6} />
        </View>
      </Sign>
      <Sign text="THIRD_ICON">
        <AchievementTag name="UNLOCKED" />
      </Sign>
      <Sign text="FORTH_ICON">
        <AchievementPicture source={greyPicture} size={40} />
      </Sign>
    </View>
  );
}

interface SignProps {
  /**
   * The last part of a translation key, not the words themselves: Sign passes it to textOf.
   */
  readonly text: string;
  /** The mark that `text` explains. */
  readonly children: ReactNode;
}

/**
 * The mark is hidden from screen readers, since it is only a sample: read aloud, the progress line
 * would sound like real progress. The minimum width of 80 makes the texts start at the same place
 * beside marks of up to that width.
 */
const Sign = ({ text, children }: SignProps) => (
  <View style={styles.sign}>
    <View aria-hidden style={styles.mark}>
      {children}
    </View>
    <AppText style={styles.words}>{textOf(text)}</AppText>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingVertical: 16, paddingHorizontal: 8, gap: 16 },
  text: { paddingHorizontal: 8 },
  legend: { gap: 12, padding: 8, paddingBottom: 12, borderRadius: 5 },
  sign: { flexDirection: "row", alignItems: "center", gap: 12 },
  mark: { minWidth: 80, alignItems: "center" },
  line: { width: 64 },
  words: { flex: 1 },
});
