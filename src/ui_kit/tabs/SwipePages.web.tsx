import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useKeepAliveIds } from "../frames/useKeepAliveIds";
import { MemoPage } from "./MemoPage";

interface Props<Item> {
  readonly items: readonly Item[];
  readonly index: number;
  readonly onSwiped: (index: number) => void;
  readonly renderPage: (item: Item) => ReactNode;
}

/** Shows the selected page. In browsers, pages can't be swiped, only chosen by their tabs. */
export function SwipePages<Item extends { readonly id: number }>(props: Props<Item>) {
  const { items, index, renderPage } = props;
  const shownId = items[index]?.id;
  const kept = useKeepAliveIds(shownId);
  return (
    <View style={styles.frame}>
      {items
        .filter(({ id }) => kept.includes(id))
        .map((item) => {
          const isHidden = item.id !== shownId;
          return (
            <View
              key={item.id}
              role="tabpanel"
              aria-hidden={isHidden}
              style={isHidden ? hidden : styles.frame}
            >
              <MemoPage item={item} render={renderPage} />
            </View>
          );
        })}
    </View>
  );
}

/** Unlike with `display: none`, a hidden list keeps its size and scroll position. */
const hidden = { ...StyleSheet.absoluteFill, visibility: "hidden" } as ViewStyle;

const styles = StyleSheet.create({ frame: { flex: 1 } });
