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
  /** Number of screens to render ahead. */
  readonly screensAhead?: number;
  readonly top?: ReactNode;
  readonly bar?: ReactNode;
  /** The selected tab's id, if the bar has tabs. */
  readonly tab?: string;
  /** Called with the ids of the visible rows, and the index of the first; 0 if there are none. */
  readonly onRowsSeen?: (ids: readonly string[], first: number) => void;
  readonly onEndNear?: () => void;
  readonly empty: ReactElement;
  readonly end?: ReactElement;
  readonly testID?: string;
}

/**
 * `FlashList` pre-renders twice its `drawDistance` in total. This is the share ahead of the visible
 * rows.
 */
const shareAhead = 0.7;

/** The next page loads this many screens before the end: a quick thumb scrolls four screens a second. */
const askedAhead = 6;

/** Tiles and full-width rows in one virtualized list. */
export function GameGrid(props: Props) {
  const { cells, place, screensAhead = 2, top, bar, tab = "" } = props;
  const { onRowsSeen, onEndNear, empty, end } = props;
  const { width, height, columns } = useSeenScreen();
  const list = useRef<FlashListRef<Row>>(null);
  const { rows, start } = useRows(cells, columns, list);
  const { bottom } = useSafeAreaInsets();
  const fabInset = useFabInset();
  const [barHeight, setBarHeight] = useState(0);
  const onScroll = useTabScrollPositions(list, tab, barHeight);

  // `FlashList` scrolls along with a row whose position has changed, and finds it by its key. Without
  // the tab in the key, it would scroll to a game that the next tab has, too.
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
    ({ viewableItems: seen }: { viewableItems: ViewToken<Row>[] }) =>
      onRowsSeen?.(
        seen.map(({ item }) => item.id),
        seen[0]?.index ?? 0,
      ),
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
      drawDistance={(height * screensAhead) / (2 * shareAhead)}
      // Below a search field, the first tap on a game counts, and not only closes the keyboard.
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

/**
 * The screen's size when the page was last focused. A game that opens on top may rotate the phone, which
 * must not rearrange the grid below.
 */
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
  /** The first row to show after the number of columns has changed; unset for the top. */
  readonly start?: number;
}

/**
 * Arranges the cells in rows. Unchanged rows stay the same objects, so they don't re-render. After a
 * rotation a new list mounts, and starts at the first game that was visible.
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
