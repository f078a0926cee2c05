import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { GameTimeLine } from "./GameTimeLine";
import { TeamRows } from "./TeamRows";

/** Who takes part, where nobody scores: races of cars, elections. */
export function ParticipantsScoreboard({ game }: { readonly game: GameFields }) {
  return (
    <View style={styles.board}>
      <GameTimeLine game={game} />
      <TeamRows game={game} hasLogos />
    </View>
  );
}

const styles = StyleSheet.create({ board: { paddingHorizontal: 16 } });
