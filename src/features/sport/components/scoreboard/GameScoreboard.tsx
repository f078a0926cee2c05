import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { ParticipantsScoreboard } from "./ParticipantsScoreboard";
import { ScoreHeader } from "./ScoreHeader";
import { SetsScoreboard } from "./SetsScoreboard";
import { StandardScoreboard } from "./StandardScoreboard";
import { type Scoreboard, scoreboardFor } from "./scoreboardFor";

interface Props {
  readonly game: GameFields;
  /** What else the player can do with the game: watch it. */
  readonly action?: ReactNode;
}

/** The others tell the time and show the logos themselves. */
const belowHeader = new Set<Scoreboard | undefined>([
  undefined,
  StandardScoreboard,
  SetsScoreboard,
]);

/** The top of a game's page: who plays, when, and how it stands. */
export const GameScoreboard = memo(function GameScoreboard({ game, action }: Props) {
  const colors = useAppTheme();
  const hasOpponent = game.team2Id !== 0;
  const Board = scoreboardFor(game) ?? (hasOpponent ? undefined : ParticipantsScoreboard);
  const hasActionLine = Board === SetsScoreboard;
  return (
    <View style={[styles.frame, { borderColor: colors.divider }]}>
      {hasOpponent && belowHeader.has(Board) && <ScoreHeader game={game} hasNames={!Board} />}
      {!hasActionLine && action && <View style={styles.action}>{action}</View>}
      {Board && <Board game={game} action={hasActionLine && action} />}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { paddingBottom: 8, borderBottomWidth: 1 },
  action: { height: 32, flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
});
