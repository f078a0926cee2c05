/*
 * Puts three parts in a row: the time above both teams, one set column and the score box. The
 * teams take the width that the other two leave. `SetColumn` gets index 0 only, so later entries
 * of `setScores` don't appear here, and it shows zeros while there is no first entry.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { GameTimeLine } from "./GameTimeLine";
import { ScoreBox } from "./ScoreBox";
import { SetColumn } from "./SetColumn";
import { TeamRows } from "./TeamRows";

interface Props {
  readonly game: GameFields;
  /** A button, shown beside the time. */
  readonly action?: ReactNode;
}

/** The scoreboard for cricket: the first innings and the current score. */
export function CricketScoreboard({ game, action }: Props) {
  return (
    <View style={styles.board}>
      <View style={styles.teams}>
        <GameTimeLine game={game}>{action}</GameTimeLine>
        <TeamRows game={game} hasLogos />
      </View>
      <SetColumn game={game} index={0} />
      <ScoreBox home={game.score1} away={game.score2} />
    </View>
  );
}

const styles = StyleSheet.create({
  board: { flexDirection: "row", gap: 4, paddingStart: 16, paddingEnd: 8 },
  teams: { flex: 1 },
});
