import { type ReactNode, useEffect, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useMoveNote } from "../buttons/useMoveNote";
import { CollapsingFrame } from "../frames/CollapsingFrame";
import { SwipePages } from "./SwipePages";
import { TabStrip } from "./TabStrip";

interface Props<Tab> {
  readonly tabs: readonly Tab[];
  /** If there is no such tab, the first one is selected. */
  readonly selectedId: number | undefined;
  /** Called whenever another tab is selected: by a tap, a swipe, or because the selected one is gone. */
  readonly onSelected: (id: number, index: number) => void;
  /** Renders a tab of 96 × 72. */
  readonly renderTab: (tab: Tab, isSelected: boolean) => ReactNode;
  /** Renders a button over a corner of the selected tab. */
  readonly renderButton?: (tab: Tab) => ReactNode;
  readonly renderPage: (tab: Tab) => ReactNode;
  /** Shown above the tabs. */
  readonly header?: ReactNode;
  /** Shown between the tabs and the pages. */
  readonly underStrip?: ReactNode;
  /** Replaces the pages, if given. */
  readonly placeholder?: ReactNode;
  /** Replaces tabs and pages, if given. */
  readonly staticContent?: ReactNode;
  /** Collapses everything above the pages on scrolling down. */
  readonly isCollapsing?: boolean;
}

/** Tabs for sports or categories, each with a page. The pages can also be swiped. */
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

  const hasStrip = tabs.length > 1;
  const noteMove = useMoveNote();
  const former = useRef({ shownId, hasStrip });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what is shown counts.
  useLayoutEffect(() => {
    // If the former tab is still there, it's the player who has left it.
    const isGone = !tabs.some(({ id }) => id === former.current.shownId);
    if (isGone || former.current.hasStrip !== hasStrip) noteMove();
    former.current = { shownId, hasStrip };
  }, [shownId, hasStrip]);

  const top = (
    <>
      {header}
      {staticContent === undefined && hasStrip && (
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
