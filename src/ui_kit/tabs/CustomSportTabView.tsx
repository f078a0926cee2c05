import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { CollapsingFrame } from "../frames/CollapsingFrame";
import { SwipePages } from "./SwipePages";
import { TabStrip } from "./TabStrip";

interface Props<Tab> {
  readonly tabs: readonly Tab[];
  /** The first tab takes the place of one that isn't there. */
  readonly selectedId: number | undefined;
  /** Told whenever another tab is shown than the selected one: after a tap, a swipe, or a loss. */
  readonly onSelected: (id: number, index: number) => void;
  /** 96 wide and 72 high. */
  readonly renderTab: (tab: Tab, isSelected: boolean) => ReactNode;
  /** A button over the selected tab, in one of its corners. */
  readonly renderButton?: (tab: Tab) => ReactNode;
  readonly renderPage: (tab: Tab) => ReactNode;
  /** Above the strip. */
  readonly header?: ReactNode;
  /** Between the strip and the pages. */
  readonly underStrip?: ReactNode;
  /** In place of the pages, as long as it is given. */
  readonly placeholder?: ReactNode;
  /** In place of strip and pages, as long as it is given. */
  readonly staticContent?: ReactNode;
  /** All above the pages goes away while the player scrolls down. */
  readonly isCollapsing?: boolean;
}

/** A strip of sports or categories, and a page for each that can also be swiped. */
export function CustomSportTabView<Tab extends { readonly id: number }>(props: Props<Tab>) {
  const { tabs, selectedId, onSelected, renderTab, renderButton, renderPage } = props;
  const { header, underStrip, placeholder, staticContent, isCollapsing = false } = props;
  const found = tabs.findIndex(({ id }) => id === selectedId);
  const index = Math.max(0, found);
  const shownId = tabs[index]?.id;
  const select = (next: number) => {
    const tab = tabs[next];
    if (tab && tab.id !== selectedId) onSelected(tab.id, next);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what is shown counts.
  useEffect(() => select(index), [shownId, selectedId]);

  const top = (
    <>
      {header}
      {staticContent === undefined && tabs.length > 1 && (
        <TabStrip {...{ tabs, index, renderTab, renderButton }} onTap={select} />
      )}
      {staticContent === undefined && underStrip}
    </>
  );
  const pages = staticContent ?? placeholder ?? (
    <SwipePages items={tabs} index={index} onSwiped={select} renderPage={renderPage} />
  );
  if (isCollapsing && staticContent === undefined) {
    return (
      <CollapsingFrame top={top} pageKey={shownId}>
        {pages}
      </CollapsingFrame>
    );
  }
  return (
    <View style={styles.filling}>
      {top}
      <View style={styles.filling}>{pages}</View>
    </View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
