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
  /** Shows only the teams and the time. */
  readonly isScoreHidden?: boolean;
  /** A button that belongs to the game, such as the one for its stream. */
  readonly action?: ReactNode;
  /**
   * A button that may appear after the mount. It must be 44 high and wide, so that the layout doesn't
   * change.
   */
  readonly lateAction?: ReactNode;
  /** Minimum height. The sport's icon fills the space behind the score. */
  readonly room?: number;
}

/** Scoreboards that need a header. All others show the time and logos themselves. */
const belowHeader = new Set<Scoreboard | undefined>([
  undefined,
  StandardScoreboard,
  SetsScoreboard,
]);

/** Scoreboards whose first line would run into the arrow that collapses them. */
const belowArrow = new Set<Scoreboard | undefined>([
  StandardScoreboard,
  ShotsScoreboard,
  ShootingScoreboard,
  TeamShootingScoreboard,
]);

/** Scoreboards with space for an action. */
const takesAction = new Set<Scoreboard | undefined>([
  SetsScoreboard,
  CricketScoreboard,
  ParticipantsScoreboard,
]);

/**
 * The top of a game's page: teams, time and score. Its layout is decided on mount, so that a kick-off or
 * first goal doesn't move the prices below.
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
  // Places `lateAction` in the corner opposite the arrow that collapses the scoreboard.
  corner: { position: "absolute", top: 0, start: 0 },
  action: { height: 32, flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
});
