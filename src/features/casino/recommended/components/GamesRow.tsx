import { type ComponentProps, useCallback } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { findLoadState } from "@/ui_kit/states/findLoadState";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { CasinoGameTile } from "../../components/CasinoGameTile";
import { placeOfMissing, previewColumns, tileHeight } from "../../components/gridMeasures";

type Title = Pick<ComponentProps<typeof SectionTitle>, "title" | "icon" | "iconColor" | "name">;

interface Props extends Title {
  readonly games: readonly CasinoGame[];
  readonly status: LoadStatus;
  /** The list's name in analytics. */
  readonly place: string;
  /** Makes the tiles as small as those in the rows of a lobby. */
  readonly isSmall?: boolean;
  /** Called with the game and its index in the row. Must be memoised: the tiles are. */
  readonly onTap?: (game: CasinoGame, index: number) => void;
  /** Called with the number of games in the row. */
  readonly onViewAll?: (shownCount: number) => void;
}

/** The first games of a list, in one row. Without any it takes no space. */
export function GamesRow(props: Props) {
  const { games, status, place, isSmall = false, onTap, onViewAll, ...title } = props;
  const { width } = useWindowDimensions();
  const isNarrow = useIsNarrowScreen();
  const columns = isNarrow && !isSmall ? 2 : previewColumns;
  const height = tileHeight(width, columns);
  const state = findLoadState(status, games.length === 0);
  const tap = useCallback((game: CasinoGame) => onTap?.(game, games.indexOf(game)), [games, onTap]);
  if (state === "empty" || state === "error") return null;
  return (
    <View style={!isSmall && styles.section}>
      <SectionTitle
        {...title}
        onViewAll={onViewAll && (() => onViewAll(Math.min(games.length, columns)))}
      />
      {state === "loading" ? (
        <ShimmerGroup style={[styles.row, { height }]}>
          {repeat(columns, () => (
            <SkeletonBlock height={height - 32} radius={5} style={styles.tile} />
          ))}
        </ShimmerGroup>
      ) : (
        <View style={[styles.row, { height }]}>
          {games.slice(0, columns).map((game) => (
            <CasinoGameTile key={game.id} {...{ game, place, isSmall }} onTap={tap} />
          ))}
          {games.length < columns && <View style={placeOfMissing(columns - games.length)} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingBottom: 8 },
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  tile: { flex: 1 },
});
