/*
 * Turns the items into a single scrolling row of chips and keeps the selected one in view. The
 * index of the selected item decides which chip is highlighted, which one the centring hook is
 * told about, and how many chips `DeferredItems` gets as its `first`. A tap only calls `onSelect`;
 * the row changes once the parent passes a new `current`.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { DeferredItems } from "../lists/DeferredItems";
import { useCentredItem } from "../motion/useCentredItem";
import { OptionChip } from "./OptionChip";

interface Props<Item> {
  readonly items: readonly Item[];
  readonly current: Item | undefined;
  readonly labelOf: (item: Item) => string;
  readonly leadingOf?: (item: Item) => ReactNode;
  /** Needed if two items can have the same label. */
  readonly keyOf?: (item: Item) => string;
  /**
   * `Object.is` by default, so objects that are created anew need their own comparison. `current`
   * comes first and may be `undefined`.
   */
  readonly isEqual?: (current: Item | undefined, item: Item) => boolean;
  readonly onSelect: (item: Item) => void;
  readonly testIdOf?: (item: Item, isSelected: boolean) => string;
}

/** The number of chips visible on a phone. */
const seenChips = 5;

/** A horizontal list of chips. The selected one is scrolled to the centre. */
export function ChoiceChipStrip<Item>(props: Props<Item>) {
  const { items, current, labelOf, keyOf = labelOf } = props;
  const { isEqual = Object.is, leadingOf, onSelect, testIdOf } = props;
  // The first match wins, and -1 means none. With the eighth chip selected, `first` below is 7 + 5
  // = 12; without a selection it's -1 + 5 = 4.
  const selected = items.findIndex((item) => isEqual(current, item));
  // Supplies props for both the list and the wrapper around each chip, so the two must be used
  // together and with the same indexes.
  const centred = useCentredItem(selected);
  const chips = items.map((item, index) => (
    <View key={keyOf(item)} {...centred.item(index)}>
      <OptionChip
        label={labelOf(item)}
        leading={leadingOf?.(item)}
        isSelected={index === selected}
        onSelect={() => onSelect(item)}
        testID={testIdOf?.(item, index === selected)}
      />
    </View>
  ));
  return (
    <ScrollView
      {...centred.list}
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      <DeferredItems items={chips} first={selected + seenChips} step={seenChips} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // 40 high in the layout, with touch targets of 44.
  strip: { height: 44, marginVertical: -2, flexGrow: 0 },
  content: { alignItems: "center", paddingHorizontal: 8, gap: 8 },
});
