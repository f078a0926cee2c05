/*
 * Draws a shooting contest between one or two competitors. On the left are the time, a strip of
 * chips with the score of each series, and a `Shooter` block for each competitor; on the right is
 * `ScoreBox` with the totals. Both sides use `shooterHeight`, which keeps each total level with
 * its shooter.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { translate } from "@/core/localization/translate";
import type { GameFields } from "@/core/sport/GameModel";
import { PointTiles } from "./PointTiles";
import { ScoreBox } from "./ScoreBox";
import { SeriesChip } from "./SeriesChip";
import { TeamRow } from "./TeamRows";
import { TotalLine } from "./TotalLine";

/** A contest of shooters: the score of each series, with the single shots below each name. */
export function TeamShootingScoreboard({ game }: { readonly game: GameFields }) {
  const { team1Id, team1Name, team2Id, team2Name, liveData } = game;
  // `setScores` fills the chips and the two lists of points fill the tiles. The last entry of
  // `setScores` counts as the current series: of three, index 2 is highlighted, as 2 + 1 equals
  // the length.
  const { setScores, periodPointsHome, periodPointsAway } = liveData;
  return (
    <View style={styles.board}>
      <View style={styles.contest}>
        <TotalLine game={game} />
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.series}
          contentContainerStyle={styles.chips}
        >
          {setScores.map(({ team1, team2 }, index) => (
            <SeriesChip
              // biome-ignore lint/suspicious/noArrayIndexKey: a series is known by its number.
              key={index}
              text={translate("GAME_VIEW.TEAMS_SCORE", {
                set_number: `${index + 1}`,
                team1value: team1,
                team2value: team2,
              })}
              isHighlighted={index + 1 === setScores.length}
            />
          ))}
        </ScrollView>
        <Shooter teamId={team1Id} name={team1Name} teamNumber={1} points={periodPointsHome} />
        {team2Id !== 0 && (
          <Shooter teamId={team2Id} name={team2Name} teamNumber={2} points={periodPointsAway} />
        )}
      </View>
      <ScoreBox home={game.score1} away={game.score2} rowHeight={shooterHeight} />
    </View>
  );
}

interface ShooterProps {
  readonly teamId: number;
  readonly name: string;
  readonly teamNumber: 1 | 2;
  readonly points?: readonly Json[];
}

/**
 * Missing points become an empty list, so a shooter's row is drawn before any shot is known. The
 * rest of the props go to `TeamRow` unchanged.
 */
const Shooter = ({ points = [], ...team }: ShooterProps) => (
  <View style={styles.shooter}>
    <TeamRow {...team} hasLogo />
    <PointTiles points={points} />
  </View>
);

/**
 * Of these 68, the name takes 28 (`teamRowHeight`) and the gap 2, which leaves 38 for the tiles.
 * It must stand above `styles`, which reads it as soon as the module loads.
 */
const shooterHeight = 68;

/**
 * Without `flexGrow: 0`, the strip of chips would also take up spare height, as scroll views grow
 * by default, and push the shooters out of line with their totals.
 */
const styles = StyleSheet.create({
  board: { flexDirection: "row", gap: 7, paddingStart: 16, paddingEnd: 8 },
  contest: { flex: 1 },
  series: { height: 32, flexGrow: 0, marginBottom: 4 },
  chips: { gap: 4 },
  shooter: { height: shooterHeight, justifyContent: "center", gap: 2 },
});
