/*
 * Draws the upper part of the details page in one of three forms: a completed achievement that was
 * just unlocked gets its picture over a burst of rays, another completed one the picture alone,
 * and a locked one its picture with progress below.
 */
import { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { currencyDecimals } from "@/core/formats/currencyDecimals";
import { formatAmount } from "@/core/formats/formatAmount";
import { ProgressLine } from "@/ui_kit/rows/ProgressLine";
import { type Achievement, isJustUnlocked, progressFraction } from "../Achievement";
import { AchievementPicture } from "./AchievementPicture";
import { ProgressCount } from "./AchievementsCounter";
import { StarBurst } from "./StarBurst";

interface Props {
  readonly achievement: Achievement;
}

/**
 * Shared by the picture and the progress line, so the line is as wide as the picture.
 */
const size = 176;

/** The achievement's picture and progress. */
export function AchievementDetailsHero({ achievement }: Props) {
  const { title, completed, lockedImageUrl, unlockedImageUrl, progress, target } = achievement;
  const share = progressFraction(achievement);
  if (completed) {
    const picture = <AchievementPicture source={unlockedImageUrl} size={size} />;
    if (!isJustUnlocked(achievement)) return <View style={styles.alone}>{picture}</View>;
    return (
      <View style={styles.burst}>
        <StarBurst />
        <View style={styles.middle}>{picture}</View>
      </View>
    );
  }
  return (
    <View style={styles.alone}>
      <AchievementPicture source={lockedImageUrl} size={size} />
      {share !== undefined && (
        <View style={styles.line}>
          <ProgressLine share={share} name={title} />
        </View>
      )}
      {share !== undefined && target !== undefined && (
        <ProgressCount done={format(progress)} total={format(target)} />
      )}
    </View>
  );
}

/** Some achievements count money, so their numbers may have decimals. */
function format(count: number): string {
  // Shows no more decimals than the number has, nor more than the currency allows. With a currency
  // of two decimals, 12 gets none, 12.5 gets one and 12.345 gets two.
  const decimals = Math.min(new Decimal(count).decimalPlaces(), currencyDecimals());
  return formatAmount(count, { decimals, isGrouped: true });
}

/**
 * `middle` lies over the rays and centres the picture on them. The rays alone set the height of
 * `burst`.
 */
const styles = StyleSheet.create({
  alone: { alignItems: "center", paddingTop: 16, paddingBottom: 8, gap: 8 },
  burst: { alignItems: "center" },
  middle: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  line: { width: size, marginTop: 16 },
});
