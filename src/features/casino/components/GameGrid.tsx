import type { FlashListRef, ListRenderItemInfo, ViewToken } from "@shopify/flash-list";
import {
  type ReactElement,
  type ReactNode,
  type RefObject,
  useCallback,
  useRef,
  useState,
} from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useIsPageFocused } from "@/page_frame/useIsPageFocused";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useTabScrollPositions } from "@/ui_kit/lists/useTabScrollPositions";
import { CasinoGameTile } from "./CasinoGameTile";
import { gap, tileHeight } from "./gridMeasures";
import { type GridRow, holds, keepRows, type Row, toRows } from "./gridRows";

interface Props {
  readonly cells: readonly (CasinoGame | GridRow)[];
  readonly place: string;
  /** So many screens are drawn before they come into sight. */
  readonly drawnAhead?: number;
  readonly top?: ReactNode;
  readonly bar?: ReactNode;
  /** Whose games these are, where the bar has tabs. */
  readonly tab?: string;
  /** Told of the rows in sight, by their ids. */
  readonly onRowsSeen?: (ids: readonly string[]) => void;
  readonly onEndNear?: () => void;
  readonly empty: ReactElement;
  readonly end?: ReactElement;
  readonly testID?: string;
}

/** The list draws twice its distance, this part of it ahead. */
const shareAhead = 0.7;

/** So many screens before its end the grid asks for more: a quick thumb passes four in a second. */
const askedAhead = 6;

/** Tiles and rows in one recycled list, however many there are. */
export function GameGrid(props: Props) {
  const { cells, place, drawnAhead = 2, top, bar, tab = "" } = props;
  const { onRowsSeen, onEndNear, empty, end } = props;
  const { width, height, columns } = useSeenScreen();
  const list = useRef<FlashListRef<Row>>(null);
  const { rows, start } = useRows(cells, columns, list);
  const { bottom } = useSafeAreaInsets();
  const fabInset = useFabInset();
  const [barHeight, setBarHeight] = useState(0);
  const onScroll = useTabScrollPositions(list, tab, barHeight);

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
            <View key={column} style={styles.tile}>
              {item.games[column] && <CasinoGameTile game={item.games[column]} place={place} />}
            </View>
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
      ref={list}
      key={columns}
      testID={props.testID}
      initialScrollIndex={start}
      initialScrollIndexParams={{ viewOffset: -barHeight }}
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
      contentContainerStyle={{ paddingBottom: bottom + (fabInset || 8) }}
      ListEmptyComponent={empty}
      ListFooterComponent={end}
    />
  );
}

/** The screen as the player last saw the grid on it: a game above may turn the phone, and back. */
function useSeenScreen() {
  const { width, height } = useWindowDimensions();
  const columns = useIsNarrowScreen() ? 2 : 4;
  const isFocused = useIsPageFocused();
  const [seen, setSeen] = useState({ width, height, columns });
  if (!isFocused || (seen.width === width && seen.height === height)) return seen;
  const now = { width, height, columns };
  setSeen(now);
  return now;
}

interface Arrangement extends Pick<Props, "cells"> {
  readonly columns: number;
  readonly rows: readonly Row[];
  /** Where a list with so many columns begins, if not at its top. */
  readonly start?: number;
}

/**
 * The cells in rows. Those that were there before stay the same, so that nobody draws them anew. When
 * the phone is turned, another list takes over at the first game that was in sight.
 */
function useRows(
  cells: Props["cells"],
  columns: number,
  list: RefObject<FlashListRef<Row> | null>,
): Arrangement {
  const [last, setLast] = useState<Arrangement>(() => ({
    cells,
    columns,
    rows: toRows(cells, columns),
  }));
  if (last.cells === cells && last.columns === columns) return last;
  const rows = keepRows(toRows(cells, columns), last.rows);
  const next = { cells, columns, rows, start: last.start };
  if (columns !== last.columns) {
    const seen = last.rows[list.current?.getFirstVisibleIndex() ?? 0];
    const start = rows.findIndex((row) => seen && holds(row, seen.id));
    next.start = start > 0 ? start : undefined;
  }
  setLast(next);
  return next;
}

const kindOf = (row: Row) => ("content" in row ? row.kind : "games");

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap, paddingTop: gap, paddingHorizontal: gap },
  tile: { flex: 1 },
});
