import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { GameFields } from "@/core/sport/GameModel";
import { GameTime } from "../GameTime";

interface Props {
  readonly game: GameFields;
  /** Shown at the end of the line. */
  readonly children?: ReactNode;
}

/** The line with the time above the names, for scoreboards without a header. */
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
