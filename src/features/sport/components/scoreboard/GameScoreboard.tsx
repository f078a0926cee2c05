import { memo, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SportIcon } from "@/ui_kit/pictures/SportIcon";
import { CricketScoreboard } from "./CricketScoreboard";
import { ParticipantsScoreboard } from "./ParticipantsScoreboard";
import { ScoreHeader } from "./ScoreHeader";
import { SetsScoreboard } from "./SetsScoreboard";
import { ShootingScoreboard } from "./ShootingScoreboard";
import { ShotsScoreboard } from "./ShotsScoreboard";
import { StandardScoreboard } from "./StandardScoreboard";
import { type Scoreboard, scoreboardFor } from "./scoreboardFor";
import { TeamShootingScoreboard } from "./TeamShootingScoreboard";

interface Props {
  readonly game: GameFields;
  /** The player sees who plays, and when. */
  readonly isScoreHidden?: boolean;
  /** What else the player can do with the game: watch it. */
  readonly action?: ReactNode;
  /** The same, come late: 44 high and wide, it takes what room there is. */
  readonly lateAction?: ReactNode;
  /** Its height at least. The sport's sign fills what the score leaves. */
  readonly room?: number;
}

/** The others tell the time and show the logos themselves. */
const belowHeader = new Set<Scoreboard | undefined>([
  undefined,
  StandardScoreboard,
  SetsScoreboard,
]);

/** Their first line goes to the end, where the arrow lies that folds them. */
const belowArrow = new Set<Scoreboard | undefined>([
  StandardScoreboard,
  ShotsScoreboard,
  ShootingScoreboard,
  TeamShootingScoreboard,
]);

/** They have a place for an action. */
const takesAction = new Set<Scoreboard | undefined>([
  SetsScoreboard,
  CricketScoreboard,
  ParticipantsScoreboard,
]);

/**
 * The top of a game's page: who plays, when, and how it stands. It keeps its height: what a kick-off or the
 * first goal would add comes when it's drawn anew, so that no price moves under a finger.
 */
export const GameScoreboard = memo(function GameScoreboard(props: Props) {
  const { game, isScoreHidden = false, action, lateAction, room = 0 } = props;
  const colors = useAppTheme();
  const hasOpponent = game.team2Id !== 0;
  const [found] = useState(() => scoreboardFor(game));
  const Board =
    (isScoreHidden ? undefined : found) ?? (hasOpponent ? undefined : ParticipantsScoreboard);
  const hasHeader = hasOpponent && belowHeader.has(Board);
  const hasActionLine = Board === SetsScoreboard;
  const needsLine = action !== undefined || (!hasHeader && belowArrow.has(Board));
  return (
    <View style={[styles.frame, { borderColor: colors.divider, minHeight: room }]}>
      {room > 0 && (
        <View style={styles.ground}>
          <SportIcon sportId={game.sport.id} size={Math.min(room * 0.8, 240)} color="surface" />
        </View>
      )}
      {hasHeader && <ScoreHeader {...{ game, isScoreHidden }} hasNames={!Board} />}
      {!hasActionLine && needsLine && <View style={styles.action}>{action ?? lateAction}</View>}
      {Board && <Board game={game} action={(hasActionLine && action) || lateAction} />}
      {!needsLine && !takesAction.has(Board) && <View style={styles.corner}>{lateAction}</View>}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { justifyContent: "center", paddingBottom: 8, borderBottomWidth: 1 },
  ground: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  // Before the first logo, as the arrow is behind the last one.
  corner: { position: "absolute", top: 0, start: 0 },
  action: { height: 32, flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
});
