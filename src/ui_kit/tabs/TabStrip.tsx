import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { DeferredItems } from "../lists/DeferredItems";
import { useTabStrip } from "./useTabStrip";

/** The number of tabs visible on a phone. */
const seenTabs = 5;

interface Props<Tab> {
  readonly tabs: readonly Tab[];
  readonly index: number;
  readonly onTap: (index: number) => void;
  /** Renders a tab of 96 × 72. */
  readonly renderTab: (tab: Tab, isSelected: boolean) => ReactNode;
  /**
   * Renders a button over the selected tab. It's no child of the tab, since screen readers and keyboards
   * can't reach a button inside another.
   */
  readonly renderButton?: (tab: Tab) => ReactNode;
}

/** Tabs with pictures. The selected one is scrolled into view. */
export function TabStrip<Tab extends { readonly id: number }>(props: Props<Tab>) {
  const { tabs, index, onTap, renderTab, renderButton } = props;
  const { divider } = useAppTheme();
  const strip = useTabStrip(index);
  const items = tabs.map((tab, position) => (
    <View key={tab.id} {...strip.item(position)}>
      <CustomTapArea role="tab" aria-selected={position === index} onTap={() => onTap(position)}>
        {renderTab(tab, position === index)}
      </CustomTapArea>
      {position === index && renderButton?.(tab)}
    </View>
  ));
  return (
    <View style={styles.strip}>
      <View style={[styles.line, { backgroundColor: divider }]} />
      <ScrollView
        {...strip.list}
        horizontal
        keyboardShouldPersistTaps="handled"
        role="tablist"
        showsHorizontalScrollIndicator={false}
        testID="CustomSportTabView_ListView"
      >
        <DeferredItems items={items} first={index + seenTabs} step={seenTabs} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 72 },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 1 },
});
