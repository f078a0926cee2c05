import type { ListRenderItemInfo, ViewToken } from "@shopify/flash-list";
import { type ReactElement, type ReactNode, useCallback, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useKeptPlace } from "@/ui_kit/lists/useKeptPlace";
import { useTabPlaces } from "@/ui_kit/lists/useTabPlaces";
import { useTurn } from "@/ui_kit/lists/useTurn";
import { CasinoGameTile } from "./CasinoGameTile";
import { gap, tileHeight } from "./gridMeasures";

/** A row as wide as the grid. */
export interface GridRow {
  readonly id: string;
  /** Rows of one kind take each other's place while the player scrolls. */
  readonly kind: string;
  readonly content: ReactElement;
}

interface Props {
  readonly cells: readonly (CasinoGame | GridRow)[];
  readonly place: string;
  readonly name?: string;
  readonly top?: ReactNode;
  readonly bar?: ReactNode;
  /** Whose games these are, where the bar has tabs. */
  readonly tab?: string;
  /** Told of the rows in sight, by their ids. */
  readonly onRowsSeen?: (ids: readonly string[]) => void;
  readonly onEndNear?: () => void;
  readonly empty: ReactElement;
  readonly end?: ReactElement;
}

/** So many screens are drawn before they come into sight. */
const drawnAhead = 2;

/** The list draws twice its distance, this part of it ahead. */
const shareAhead = 0.7;

/** So many screens before its end the grid asks for more: a quick thumb passes four in a second. */
const askedAhead = 6;

/** Tiles and rows in one recycled list, however many there are. */
export function GameGrid(props: Props) {
  const { cells, place, name, top, bar, tab = "" } = props;
  const { onRowsSeen, onEndNear, empty, end } = props;
  const columns = useIsNarrowScreen() ? 2 : 4;
  const rows = useRows(cells, columns);
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [barHeight, setBarHeight] = useState(0);
  const kept = useKeptPlace(name, rows, keyOf);
  const onScroll = useTabPlaces(kept.ref, tab, barHeight);

  // The list follows a row to wherever it moves; not to another tab that has the same game.
  const keyInTab = useCallback((row: Row) => `${tab} ${row.id}`, [tab]);

  const rowHeight = tileHeight(width, columns) + gap;
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<Row>) =>
      "content" in item ? (
        item.content
      ) : (
        <View style={[styles.row, { height: rowHeight }]}>
          {Array.from({ length: columns }, (_, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its tiles.
            <GridTile key={column} game={item.games[column]} place={place} />
          ))}
        </View>
      ),
    [place, columns, rowHeight],
  );
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<Row>[] }) =>
      onRowsSeen?.(viewableItems.map(({ item }) => item.id)),
    [onRowsSeen],
  );
  return (
    <StickyBarList
      {...kept}
      key={columns}
      onScroll={onScroll}
      top={top}
      bar={
        <View onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>{bar}</View>
      }
      data={rows}
      keyExtractor={keyInTab}
      getItemType={kindOf}
      renderItem={renderItem}
      drawDistance={(height * drawnAhead) / (2 * shareAhead)}
      // Below a search field, a tap on a game counts at once.
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      onEndReached={onEndNear}
      onEndReachedThreshold={askedAhead}
      onViewableItemsChanged={onRowsSeen && onViewableItemsChanged}
      contentContainerStyle={{ paddingBottom: bottom + 8 }}
      ListEmptyComponent={empty}
      ListFooterComponent={end}
    />
  );
}

interface TileProps {
  /** The last row may have a gap. */
  readonly game: CasinoGame | undefined;
  readonly place: string;
}

/** A tile that takes its turn among all that a scroll changes. */
function GridTile({ game, place }: TileProps) {
  const drawn = useTurn(game);
  return (
    // No game stands in another's place.
    <View style={[styles.tile, drawn !== game && styles.isLate]}>
      {drawn && <CasinoGameTile game={drawn} place={place} />}
    </View>
  );
}

/** Games that stand side by side. */
interface GameRow {
  readonly id: string;
  readonly games: readonly CasinoGame[];
}

type Row = GameRow | GridRow;

/** The cells in rows. Those that were there before stay the same, so that nobody draws them anew. */
function useRows(cells: Props["cells"], columns: number): readonly Row[] {
  const [last, setLast] = useState(() => ({ cells, columns, rows: toRows(cells, columns) }));
  if (last.cells === cells && last.columns === columns) return last.rows;
  const rows = toRows(cells, columns).map((row, index) => {
    const former = last.rows[index];
    return former && isSameRow(row, former) ? former : row;
  });
  setLast({ cells, columns, rows });
  return rows;
}

function toRows(cells: Props["cells"], columns: number): readonly Row[] {
  const rows: Row[] = [];
  let games: CasinoGame[] = [];
  for (const cell of cells) {
    if ("content" in cell) {
      rows.push(cell);
      games = [];
    } else if (games.length % columns === 0) {
      games = [cell];
      rows.push({ id: cell.id, games });
    } else {
      games.push(cell);
    }
  }
  return rows;
}

const isSameRow = (row: Row, former: Row) =>
  "games" in row &&
  "games" in former &&
  row.games.length === former.games.length &&
  row.games.every((game, column) => game === former.games[column]);

const keyOf = ({ id }: Row) => id;

const kindOf = (row: Row) => ("content" in row ? row.kind : "games");

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap, paddingTop: gap, paddingHorizontal: gap },
  tile: { flex: 1 },
  isLate: { opacity: 0 },
});
