/*
 * Draws one cell of the achievements list and opens the details page on a tap. The tag, the
 * progress share and the picture are all derived from the same few flags, and the spoken label is
 * put together from the same values, so what is heard matches what is seen.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { openPage } from "@/core/navigation/openPage";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ProgressLine } from "@/ui_kit/rows/ProgressLine";
import { AppText } from "@/ui_kit/text/AppText";
import { type Achievement, isJustUnlocked, progressFraction } from "../Achievement";
import { AchievementPicture } from "./AchievementPicture";
import { AchievementTag, nameTag } from "./AchievementTag";

interface Props {
  readonly achievement: Achievement;
}

/**
 * An achievement in the list. One that was just unlocked stays grey until the player opens it, as a
 * surprise.
 */
export const AchievementCard = memo(function AchievementCard({ achievement }: Props) {
  const { id, title, completed, isOpened, isNew } = achievement;
  const isSurprise = isJustUnlocked(achievement);
  // Undefined means no progress line: the achievement is completed and no longer a surprise, or
  // `progressFraction` has none to give. A surprise still shows its progress, like a locked one.
  const share = completed && !isSurprise ? undefined : progressFraction(achievement);
  // UNLOCKED wins over NEW when both apply. Otherwise `false` stands for no tag, and the label's
  // filter drops it.
  const tag = isSurprise ? "UNLOCKED" : isNew && "NEW";
  // A share of 0.756 is read as "76 %". The test is against undefined, so a share of 0 still gives
  // "0 %".
  const percent = share !== undefined && `${Math.round(share * 100)} %`;
  return (
    <CustomTapArea
      label={[title, tag && nameTag(tag), percent].filter(Boolean).join(", ")}
      allowsRapidTaps={false}
      onTap={() => openPage("AchievementDetailsPage", { achievementKey: id })}
      style={styles.card}
    >
      <AchievementPicture
        source={completed && isOpened ? achievement.unlockedImageUrl : achievement.lockedImageUrl}
        size={80}
      />
      {tag && (
        <View style={styles.tag}>
          <AchievementTag name={tag} />
        </View>
      )}
      <View style={styles.line}>{share !== undefined && <ProgressLine share={share} />}</View>
      <AppText
        size="caption"
        weight={500}
        color={completed ? "textPrimary" : "textSecondary"}
        numberOfLines={2}
        maxFontSizeMultiplier={1.1}
        style={styles.title}
      >
        {title}
      </AppText>
    </CustomTapArea>
  );
});

/**
 * `line` keeps its 4 points of height without a progress line, so titles in a row stay level.
 */
const styles = StyleSheet.create({
  card: { height: 136, alignItems: "center" },
  // On the lower edge of the picture.
  tag: { position: "absolute", top: 64 },
  line: { width: 64, height: 4, marginTop: 10 },
  title: { lineHeight: 14, marginTop: 6, paddingHorizontal: 4, textAlign: "center" },
});
