import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { GameTimeLine } from "./GameTimeLine";
import { TeamRows } from "./TeamRows";

interface Props {
  readonly game: GameFields;
  /** A button, shown beside the time. */
  readonly action?: ReactNode;
}

/** The participants of contests without a score, such as car races and elections. */
export function ParticipantsScoreboard({ game, action }: Props) {
  return (
    <View style={styles.board}>
      <GameTimeLine game={game}>
        <View style={styles.action}>{action}</View>
      </GameTimeLine>
      <TeamRows game={game} hasLogos />
    </View>
  );
}

const styles = StyleSheet.create({
  board: { paddingHorizontal: 16 },
  // Leaves space for the arrow that collapses the scoreboard.
  action: { marginEnd: 28 },
});
