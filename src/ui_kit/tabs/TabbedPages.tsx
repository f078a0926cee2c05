/*
 * Joins a strip of text tabs with swipeable pages below it. The caller owns the selected index: a
 * tap on a tab and a swipe both report through the same `onSelected`, and the new `index` then
 * goes to both parts. A tab's `id` serves as its key, so ids must be unique within `tabs`.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { HairlineDivider } from "../rows/HairlineDivider";
import { SwipePages } from "./SwipePages";
import { TextTabs } from "./TextTabs";

interface Props<Tab> {
  /** Must be a stable array. */
  readonly tabs: readonly Tab[];
  readonly labelOf: (tab: Tab) => string;
  readonly index: number;
  readonly onSelected: (index: number) => void;
  /** Must be a stable function. */
  readonly renderPage: (tab: Tab) => ReactNode;
}

/** A page with a few tabs of equal width. */
export function TabbedPages<Tab extends { readonly id: number }>(props: Props<Tab>) {
  const { tabs, labelOf, index, onSelected, renderPage } = props;
  return (
    <>
      <View>
        <TextTabs
          tabs={tabs.map((tab) => ({ key: tab.id, label: labelOf(tab) }))}
          selectedIndex={index}
          onSelected={onSelected}
        />
        <HairlineDivider />
      </View>
      <SwipePages items={tabs} index={index} onSwiped={onSelected} renderPage={renderPage} />
    </>
  );
}
