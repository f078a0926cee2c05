import type { ListRenderItemInfo, ViewToken } from "@shopify/flash-list";
import { type ReactElement, type ReactNode, useCallback, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useKeptPlace } from "@/ui_kit/lists/useKeptPlace";
import { useTabPlaces } from "@/ui_kit/lists/useTabPlaces";
import { CasinoGameTile } from "./CasinoGameTile";
import { columnPadding, tileHeight } from "./gridMeasures";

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

/** So many screens before its end the grid asks for more: a quick thumb passes four in a second. */
const askedAhead = 6;

/** Tiles and rows in one recycled list, however many there are. */
export function GameGrid(props: Props) {
  const { cells, place, name, top, bar, tab = "" } = props;
  const { onRowsSeen, onEndNear, empty, end } = props;
  const columns = useIsNarrowScreen() ? 2 : 4;
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [barHeight, setBarHeight] = useState(0);
  const kept = useKeptPlace(name, cells, keyOf);
  const onScroll = useTabPlaces(kept.ref, tab, barHeight);

  // The list follows a cell to wherever it moves; not to another tab that has the same game.
  const keyInTab = useCallback((cell: CasinoGame | GridRow) => `${tab} ${keyOf(cell)}`, [tab]);

  const cellHeight = tileHeight(width, columns) + 8;
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<CasinoGame | GridRow>) =>
      "content" in item ? (
        item.content
      ) : (
        <View style={[styles.cell, { height: cellHeight }, columnPadding(index, columns)]}>
          <CasinoGameTile game={item} place={place} />
        </View>
      ),
    [place, columns, cellHeight],
  );
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<CasinoGame | GridRow>[] }) =>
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
      data={cells}
      extraData={useArrangement(cells)}
      numColumns={columns}
      keyExtractor={keyInTab}
      getItemType={kindOf}
      overrideItemLayout={spanRows}
      renderItem={renderItem}
      drawDistance={height * drawnAhead}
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

/**
 * Another number when cells have moved, the same when more have followed. The list draws no cell anew
 * for its new place, and its padding depends on its column.
 */
function useArrangement(cells: Props["cells"]): number {
  const [last, setLast] = useState({ cells, number: 0 });
  if (last.cells === cells) return last.number;
  const isKept = last.cells.every(({ id }, index) => id === cells[index]?.id);
  const number = isKept ? last.number : last.number + 1;
  setLast({ cells, number });
  return number;
}

const keyOf = ({ id }: CasinoGame | GridRow) => id;

const kindOf = (cell: CasinoGame | GridRow) => ("content" in cell ? cell.kind : "game");

const spanRows = (
  layout: { span?: number },
  cell: CasinoGame | GridRow,
  _index: number,
  columns: number,
) => {
  layout.span = "content" in cell ? columns : 1;
};

const styles = StyleSheet.create({ cell: { paddingTop: 8 } });
