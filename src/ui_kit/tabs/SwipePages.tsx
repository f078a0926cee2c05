/*
 * Keeps a horizontal, paging FlatList and the parent's `index` in step, both ways. A swipe reports
 * the page that becomes 60 % visible; a new `index` makes the list jump. The ref `settled` holds
 * the index last handled by either side, so that neither answers its own change. Pages have their
 * content while they are in sight or kept alive; the others are empty boxes of the same width.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { FlatList, StyleSheet, useWindowDimensions, View, type ViewToken } from "react-native";
import { useKeepAliveIds } from "../frames/useKeepAliveIds";
import { MemoPage } from "./MemoPage";

interface Props<Item> {
  readonly items: readonly Item[];
  readonly index: number;
  readonly onSwiped: (index: number) => void;
  readonly renderPage: (item: Item) => ReactNode;
}

interface ViewableChange<Item> {
  readonly viewableItems: readonly ViewToken<Item>[];
}

/** Pages that can be swiped. Visible ones are mounted, and those shown last stay mounted. */
export function SwipePages<Item extends { readonly id: number }>(props: Props<Item>) {
  const { items, index, onSwiped, renderPage } = props;
  const list = useRef<FlatList<Item>>(null);
  const settled = useRef(index);
  const screen = useWindowDimensions();
  const [width, setWidth] = useState(screen.width);
  const [seen, setSeen] = useState<ReadonlySet<number>>(new Set());

  // The viewability callbacks are created once and would go on calling the first render's
  // `onSwiped`. They read this ref instead, which is renewed after each render.
  const swiped = useRef(onSwiped);
  useEffect(() => {
    swiped.current = onSwiped;
  });

  // A `FlatList` doesn't allow these to change.
  const [viewabilityPairs] = useState(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: 1, minimumViewTime: 0 },
      // At 1 % a page counts as seen, so it gets its content while it's still being dragged in,
      // before it is selected.
      onViewableItemsChanged: ({ viewableItems }: ViewableChange<Item>) =>
        setSeen(new Set(viewableItems.map(({ item }) => item.id))),
    },
    {
      viewabilityConfig: { itemVisiblePercentThreshold: 60, minimumViewTime: 0 },
      onViewableItemsChanged: ({ viewableItems: [page] }: ViewableChange<Item>) => {
        if (typeof page?.index !== "number" || page.index === settled.current) return;
        // Must come before the report: after a swipe from 1 to 2, the parent passes 2 back, and
        // the effect below then finds nothing to do.
        settled.current = page.index;
        swiped.current(page.index);
      },
    },
  ]);

  // Jumps without an animation, since that would show all pages between.
  useEffect(() => {
    // Equal on mount as well, where `initialScrollIndex` has already placed the list.
    if (settled.current === index) return;
    settled.current = index;
    list.current?.scrollToIndex({ index, animated: false });
  }, [index]);

  const shownId = items[index]?.id;
  const kept = useKeepAliveIds(shownId);
  // The width is the list's key, as each offset depends on it: page 2 lies at 780 if the width is
  // 390, but at 1600 if it's 800. A new width creates a new list that starts at `index`.
  return (
    <View style={styles.frame} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <FlatList
        key={width}
        ref={list}
        horizontal
        pagingEnabled
        data={items}
        extraData={[seen, kept, renderPage]}
        keyExtractor={({ id }) => String(id)}
        initialScrollIndex={index}
        initialNumToRender={1}
        windowSize={2 * items.length + 1}
        getItemLayout={(_, position) => ({
          length: width,
          offset: width * position,
          index: position,
        })}
        viewabilityConfigCallbackPairs={viewabilityPairs}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <View style={{ width }} aria-hidden={item.id !== shownId}>
            {(kept.includes(item.id) || seen.has(item.id)) && (
              <MemoPage item={item} render={renderPage} />
            )}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
