/*
 * Lays out the first games of a list as one row of small tiles, without scrolling or loading more.
 * Tiles share the width evenly, so an empty view fills the place of missing ones and keeps a short
 * list from stretching.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { CasinoGameTile } from "./CasinoGameTile";
import { previewColumns as columns, placeOfMissing, tileHeight } from "./gridMeasures";

interface Props {
  readonly games: readonly CasinoGame[];
  /** The list's name in analytics. */
  readonly place: string;
}

/** The first games of a list, in one row. */
export function CasinoGamesPreview({ games, place }: Props) {
  // Follows the window, so the row's height adapts when the phone is rotated.
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.row, { height: tileHeight(width, columns) }]}>
      {games.slice(0, columns).map((game) => (
        <CasinoGameTile key={game.id} game={game} place={place} isSmall />
      ))}
      {games.length < columns && <View style={placeOfMissing(columns - games.length)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
});
