import { StyleSheet, View } from "react-native";
import type { StatPair } from "@/core/sport/GameLiveData";
import { AppText } from "@/ui_kit/text/AppText";
import { teamRowHeight } from "./TeamRows";

interface Props {
  readonly title: string;
  /** For screen readers, including the score. */
  readonly label: string;
  readonly scores: StatPair;
  /** Whether this set or quarter is still being played, so that neither side has lost it. */
  readonly isCurrent: boolean;
}

/** The score of one set, quarter or inning below its number. The loser's is muted. */
export function ScoreColumn({ title, label, scores, isCurrent }: Props) {
  const home = Number(scores.team1);
  const away = Number(scores.team2);
  const isOpen = isCurrent || Number.isNaN(home) || Number.isNaN(away);
  const cells = [
    { key: "title", text: title, isStrong: isCurrent, style: styles.title },
    { key: "home", text: scores.team1, isStrong: isOpen || home >= away, style: styles.score },
    { key: "away", text: scores.team2, isStrong: isOpen || away >= home, style: styles.score },
  ];
  return (
    <View accessible role="img" aria-label={label} style={styles.column}>
      {cells.map(({ key, text, isStrong, style }) => (
        <View key={key} style={[styles.cell, style]}>
          <AppText
            size="small"
            weight={600}
            color={isStrong ? "textPrimary" : "textSecondary"}
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
          >
            {text}
          </AppText>
        </View>
      ))}
    </View>
  );
}

export const scoreTitleHeight = 32;
export const scoreColumnWidth = 28;

const styles = StyleSheet.create({
  column: { minWidth: scoreColumnWidth, paddingHorizontal: 5 },
  cell: { alignItems: "center", justifyContent: "center" },
  title: { height: scoreTitleHeight },
  score: { height: teamRowHeight },
});
