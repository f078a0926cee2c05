/*
 * Lays out a labelled group of chips that wraps onto further rows, and reports a tapped item to
 * the parent, which holds the selection.
 */
import { StyleSheet, View } from "react-native";
import { FieldLabel } from "../fields/FieldLabel";
import { OptionChip } from "./OptionChip";

interface Props<Item> {
  readonly label: string;
  readonly items: readonly Item[];
  /**
   * Compared with `===`, so an object must be the same one as in `items`: an equal copy leaves its
   * chip unselected.
   */
  readonly current: Item | undefined;
  /**
   * Its result is also the React key, so two items must not share a label.
   */
  readonly labelOf: (item: Item) => string;
  readonly onSelect: (item: Item) => void;
  readonly labelTestID?: string;
  readonly testID?: string;
  readonly testIdOf?: (item: Item, isSelected: boolean) => string;
}

/** A field with up to ten short options, all visible. */
export function ChipGroup<Item>(props: Props<Item>) {
  const { label, items, current, labelOf, onSelect, labelTestID, testID, testIdOf } = props;
  return (
    <View>
      <FieldLabel text={label} testID={labelTestID} />
      <View role="radiogroup" aria-label={label} testID={testID} style={styles.chips}>
        {items.map((item) => (
          <OptionChip
            key={labelOf(item)}
            label={labelOf(item)}
            isSelected={item === current}
            onSelect={() => onSelect(item)}
            testID={testIdOf?.(item, item === current)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The gaps are twice the `hitSlop` of `OptionChip` (4 + 4 and 6 + 6), so neighbouring touch areas
 * meet without overlapping.
 */
const styles = StyleSheet.create({
  // With the gaps, each chip's touch target is 44 high.
  chips: { flexDirection: "row", flexWrap: "wrap", columnGap: 8, rowGap: 12 },
});
