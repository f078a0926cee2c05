/*
 * Draws the player's standing within one loyalty group: a progress line, a row with the earned
 * points and the group's upper limit, and a row with the group's range and the name of the next
 * group. The scale runs from the first level's minPoint to the last level's maxPoint, so it
 * measures the whole group and not a single level. Without a group the line, the limit and the
 * range are left out, but the earned points still show.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import type { LoyaltyLevelGroup } from "@/core/content/fetchLoyaltyGroups";
import { nameLoyaltyGroup } from "@/core/content/nameLoyaltyLevel";
import { translate } from "@/core/localization/translate";
import { textEnd } from "@/ui_kit/fields/textEnd";
import { ProgressLine } from "@/ui_kit/rows/ProgressLine";
import { AppText } from "@/ui_kit/text/AppText";
import { formatPoints } from "../../formatPoints";
import { findNextGroup } from "../findNearestGroup";
import { loyaltyProgress } from "../loyaltyProgress";
import { formatGroupRange } from "./formatGroupRange";

interface Props {
  readonly groups: readonly LoyaltyLevelGroup[];
  /** The group of the player's level. Without it, neither target nor progress line is shown. */
  readonly group: LoyaltyLevelGroup | undefined;
  readonly points: Decimal;
  /** There's no level above the player's. */
  readonly isHighest: boolean;
}

const textOf = (name: string, values: Record<string, string>) =>
  translate(`LOYALTY_V2.${name}`, values);

/** How far the player has come in the group of their level. */
export function GroupProgress({ groups, group, points, isHighest }: Props) {
  // Its name is shown only while isHighest is false: the groups may list a further one although
  // the caller found no level above the player's.
  const next = findNextGroup(groups, group);
  // Formatted from the Decimal itself; only the share of the progress line goes through toNumber,
  // where a fraction for drawing is enough.
  const done = textOf("LOYALTY_POINT", { loyaltyPoint: formatPoints(points) });
  return (
    <View>
      {group && (
        <View style={styles.progress}>
          <ProgressLine
            name={nameLoyaltyGroup(group)}
            testID="LoyaltyV2Page_LinearProgressIndicator"
            share={loyaltyProgress(points.toNumber(), group.first.minPoint, group.last.maxPoint)}
          />
        </View>
      )}
      <View style={styles.line}>
        <AppText size="small" weight={600}>
          {done}
        </AppText>
        {group && (
          <AppText size="small" weight={600}>
            {textOf("LOYALTY_MAX_POINT", { loyaltyPoint: formatPoints(group.last.maxPoint) })}
          </AppText>
        )}
      </View>
      <View style={styles.line}>
        <AppText
          size="small"
          color="textSecondary"
          style={styles.text}
          testID="LoyaltyV2Page_stagesRange"
        >
          {group && formatStart(group)}
        </AppText>
        {next && !isHighest && (
          <AppText size="small" color="textSecondary" style={[styles.text, textEnd]}>
            {textOf("LOYALTY_NEXT", { next: nameLoyaltyGroup(next) })}
          </AppText>
        )}
      </View>
    </View>
  );
}

/** "Gold 5–8, from 5 000" */
const formatStart = (group: LoyaltyLevelGroup) =>
  [
    formatGroupRange(group),
    textOf("LOYALTY_MIN_POINT", { loyaltyPoint: formatPoints(group.first.minPoint) }),
  ].join(", ");

/**
 * flexShrink lets the two texts of a line wrap within the row instead of running out of it.
 */
const styles = StyleSheet.create({
  progress: { paddingBottom: 6 },
  line: { flexDirection: "row", justifyContent: "space-between", gap: 16 },
  text: { flexShrink: 1 },
});
