/*
 * Shows one achievement by its id, and reports to the service that the player has seen it. The
 * achievement is looked up in the controller. If it isn't known yet, the effect requests the list,
 * and the page fills in once the lookup succeeds. From then on the page draws from two sources: a
 * snapshot for the state of the achievement, and the live entry for its texts. Marking it as seen
 * therefore changes the controller's list but not what is on the page.
 */
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { type Achievement, isJustUnlocked } from "../Achievement";
import { AchievementsController } from "../AchievementsController";
import { AchievementDetailsHero } from "./AchievementDetailsHero";

interface Props {
  readonly id: string;
}

/**
 * One achievement: how to unlock it, or what the player has done for it. Opening the page marks it as
 * seen.
 */
export function AchievementDetails({ id }: Props) {
  const controller = useController(AchievementsController);
  const status = useController(AchievementsController, (it) => it.status);
  // Undefined until the list has arrived, for an id that isn't in it, and again after a logout has
  // cleared the controller.
  const known = useController(AchievementsController, (it) => it.findAchievement(id));
  // A snapshot of the first render: `markOpened` below would otherwise remove the congratulation while
  // it's shown. Only its texts stay current.
  const [achievement, setAchievement] = useState(known);
  // Fills the snapshot once, when the achievement turns up after the first render. Setting state
  // while rendering is allowed here because the condition is false on the next pass, so it can't
  // loop.
  if (!achievement && known) setAchievement(known);

  // Runs again when the snapshot is filled: first it loads, then it marks. The answer to an update
  // makes the controller request the list anew, but the snapshot stays the same object, so nothing
  // is marked twice.
  useEffect(() => {
    if (!achievement) return controller.load();
    // The two marks are separate commands, since an achievement can be new without being just
    // unlocked.
    if (isJustUnlocked(achievement)) controller.markOpened(achievement.id);
    if (achievement.isNew) controller.markNotNew(achievement.id);
  }, [controller, achievement]);

  return (
    <PageContent
      status={status}
      isEmpty={!achievement}
      skeleton={<DetailsSkeleton />}
      empty={{
        drawing: "star",
        title: translate("ACHIEVEMENTS.UNKNOWN.TITLE"),
        text: translate("ACHIEVEMENTS.UNKNOWN.TEXT"),
        action: {
          text: translate("ACHIEVEMENTS.UNKNOWN.BUTTON"),
          onTap: () => openPage("AchievementsPage"),
        },
      }}
      errorTitle={translate("ACHIEVEMENTS.ERROR")}
      onRetry={controller.load}
    >
      {achievement && <Details achievement={achievement} words={known ?? achievement} />}
    </PageContent>
  );
}

/**
 * `words` falls back to the snapshot when the live entry is gone, so the texts don't vanish while
 * the page is open.
 */
interface DetailsProps {
  readonly achievement: Achievement;
  /** The texts in the current language: those of `achievement`, a snapshot, may be in a former one. */
  readonly words: Pick<Achievement, "title" | "lockedText" | "unlockedText">;
}

function Details({ achievement, words }: DetailsProps) {
  const { title, lockedText, unlockedText } = words;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {isJustUnlocked(achievement) && (
        <View style={styles.congratulation}>
          <AppText size="display" weight={700} style={styles.centred}>
            {translate("ACHIEVEMENTS.ACHIEVEMENTS_DETAILS_SCREEN.CONGRATULATION")}
          </AppText>
          <AppText color="textSecondary" style={styles.centred}>
            {translate("ACHIEVEMENTS.ACHIEVEMENTS_DETAILS_SCREEN.GOT_ACHIEVEMENT")}
          </AppText>
        </View>
      )}
      <AchievementDetailsHero achievement={achievement} />
      <AppText size="display" weight={600} role="heading" style={[styles.centred, styles.title]}>
        {title}
      </AppText>
      <AppText style={styles.centred}>{achievement.completed ? unlockedText : lockedText}</AppText>
    </ScrollView>
  );
}

/**
 * Follows the order of the real page: round picture, progress line, title, text.
 */
const DetailsSkeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    <SkeletonBlock width={160} height={160} radius={80} />
    <SkeletonBlock width={176} height={4} radius={2} />
    <SkeletonBlock width={140} height={24} radius={4} />
    <SkeletonBlock width={280} height={16} radius={4} />
  </SkeletonPage>
);

const styles = StyleSheet.create({
  content: { paddingVertical: 24, paddingHorizontal: 16 },
  congratulation: { marginBottom: 16 },
  title: { marginTop: 16, marginBottom: 4 },
  centred: { textAlign: "center" },
  skeleton: { alignItems: "center", gap: 24, paddingTop: 48 },
});
