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
  /** Needed where no scoreboard below tells the names. */
  readonly hasNames?: boolean;
  readonly isScoreHidden?: boolean;
}

/** The score in large figures between the teams' logos; before the game, when it begins. */
export function ScoreHeader({ game, hasNames = false, isScoreHidden = false }: Props) {
  const { team1Id, team1Name, team2Id, team2Name, score1, score2 } = game;
  const leftToRight = useLeftToRight();
  // Home stands at the left in every language, as its goals do.
  const flexDirection = useIsRightToLeft() ? "row-reverse" : "row";
  const side = { hasName: hasNames };
  return (
    <View style={[styles.header, { flexDirection }]}>
      <TeamSide {...side} teamId={team1Id} name={team1Name} teamNumber={1} />
      <View style={[styles.middle, !hasNames && styles.still]}>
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
              size="score"
              weight={700}
              color="scoreText"
              maxFontSizeMultiplier={1}
              style={styles.score}
            >
              {leftToRight(scorePair(game, isScoreHidden))}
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
      <View style={styles.name}>
        <AppText
          size="small"
          weight={600}
          numberOfLines={3}
          maxFontSizeMultiplier={1.2}
          style={styles.centred}
        >
          {name}
        </AppText>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 10 },
  side: { flex: 1, alignItems: "center", gap: 8, paddingTop: 8 },
  // No wider than its text: long names would break within a word.
  middle: { height: 56, alignItems: "center", justifyContent: "center" },
  /** Logos alone have the room to stay where they are at each score. */
  still: { minWidth: "38%" },
  score: { fontVariant: ["proportional-nums"] },
  // Below the score there is more room, and long words need it.
  name: { alignSelf: "stretch", marginHorizontal: -10 },
  centred: { textAlign: "center" },
});
