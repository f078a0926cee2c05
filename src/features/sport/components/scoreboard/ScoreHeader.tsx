import { StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import type { GameFields } from "@/core/sport/GameModel";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { GameTime } from "../GameTime";
import { isGameNotStarted } from "../isGameNotStarted";
import { TeamLogo } from "../TeamLogo";
import { scorePair } from "../teamScore";

interface Props {
  readonly game: GameFields;
  /** For games without a scoreboard that shows the names. */
  readonly hasNames?: boolean;
  readonly isScoreHidden?: boolean;
}

/** The score between the teams' logos; before the game, its start time. */
export function ScoreHeader({ game, hasNames = false, isScoreHidden = false }: Props) {
  const { team1Id, team1Name, team2Id, team2Name, score1, score2 } = game;
  const leftToRight = useLeftToRight();
  // The home team is always on the left, as its score is.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  const side = { hasName: hasNames };
  const score = scorePair(game, isScoreHidden);
  return (
    <View style={[styles.header, hasNames && styles.named, { flexDirection }]}>
      <TeamSide {...side} teamId={team1Id} name={team1Name} teamNumber={1} />
      <View style={[styles.middle, hasNames ? styles.above : styles.beside]}>
        {isGameNotStarted(game) ? (
          <GameTime game={game} size="headline" isVertical />
        ) : (
          <>
            <AppText
              role="img"
              aria-label={
                isScoreHidden
                  ? `${team1Name} – ${team2Name}`
                  : `${team1Name} ${score1}, ${team2Name} ${score2}`
              }
              // With names, a long score such as "9 : 10" needs a smaller font.
              size={hasNames && score.length > 6 ? "display" : "score"}
              weight={700}
              color="scoreText"
              maxFontSizeMultiplier={1}
              style={styles.score}
            >
              {leftToRight(score)}
            </AppText>
            <GameTime game={game} size="small" />
          </>
        )}
      </View>
      {team2Id !== 0 && <TeamSide {...side} teamId={team2Id} name={team2Name} teamNumber={2} />}
    </View>
  );
}

interface SideProps {
  readonly teamId: number;
  readonly name: string;
  readonly teamNumber: 1 | 2;
  readonly hasName: boolean;
}

const TeamSide = ({ teamId, name, teamNumber, hasName }: SideProps) => (
  <View style={styles.side}>
    <TeamLogo teamId={teamId} teamNumber={teamNumber} size={40} />
    {hasName && (
      <AppText
        size="small"
        weight={600}
        numberOfLines={3}
        maxFontSizeMultiplier={1.2}
        style={styles.name}
      >
        {name}
      </AppText>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 10 },
  side: { flex: 1, alignItems: "center", gap: 8, paddingTop: 8 },
  // Each name gets half the width whatever the score, so that it doesn't wrap differently and move the
  // prices below.
  named: { paddingHorizontal: 10, gap: 8 },
  middle: { height: 56, alignItems: "center", justifyContent: "center" },
  above: { position: "absolute", top: 14, start: 0, end: 0 },
  beside: { minWidth: "38%" },
  score: { fontVariant: ["proportional-nums"] },
  name: { textAlign: "center" },
});
