/*
 * Draws the plain board: the names from `TeamRows` take all the width that `ScoreBox` leaves, and
 * both scores are passed on as they are, without any state here.
 */
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { ScoreBox } from "./ScoreBox";
import { TeamRows } from "./TeamRows";

export function StandardScoreboard({ game }: { readonly game: GameFields }) {
  return (
    <View style={styles.board}>
      <View style={styles.teams}>
        <TeamRows game={game} />
      </View>
      <ScoreBox home={game.score1} away={game.score2} />
    </View>
  );
}

const styles = StyleSheet.create({
  board: { flexDirection: "row", gap: 8, paddingStart: 16, paddingEnd: 8 },
  teams: { flex: 1 },
});
