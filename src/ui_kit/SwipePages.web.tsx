import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props<Item> {
  readonly items: readonly Item[];
  readonly index: number;
  readonly onSwiped: (index: number) => void;
  readonly renderPage: (item: Item) => ReactNode;
}

/** The selected page. Browsers have their tabs and a mouse to reach the others. */
export function SwipePages<Item extends { readonly id: number }>(props: Props<Item>) {
  const item = props.items[props.index];
  return (
    <View key={item?.id} style={styles.frame}>
      {item && props.renderPage(item)}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
