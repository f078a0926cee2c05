import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { GameTime } from "../GameTime";

interface Props {
  readonly game: GameFields;
  /** Stands at the line's end. */
  readonly children?: ReactNode;
}

/** The line above the names where a scoreboard tells the time itself. */
export function GameTimeLine({ game, children }: Props) {
  return (
    <View style={styles.line}>
      <GameTime game={game} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 32, flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
