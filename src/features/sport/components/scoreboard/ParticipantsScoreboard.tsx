import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { GameTimeLine } from "./GameTimeLine";
import { TeamRows } from "./TeamRows";

interface Props {
  readonly game: GameFields;
  /** Stands beside the time. */
  readonly action?: ReactNode;
}

/** Who takes part, where nobody scores: races of cars, elections. */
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
  // Before the arrow that folds the scoreboard.
  action: { marginEnd: 28 },
});
