/*
 * Lays out the tabs as chips in a strip that scrolls sideways and reports a tap by the tab's
 * position. The selection belongs to the parent: `index` comes in, `onSelect` goes out, and a
 * changed `index` also moves the strip.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useCentredItem } from "@/ui_kit/motion/useCentredItem";
import type { InvestBookTab } from "../InvestBookTab";
import { InvestTabChip } from "./InvestTabChip";

interface Props {
  readonly tabs: readonly InvestBookTab[];
  /**
   * A position in `tabs`, not a tab's id.
   */
  readonly index: number;
  readonly onSelect: (index: number) => void;
}

/** The countries in one row; the selected one comes to its middle. */
export function InvestTabs({ tabs, index: selected, onSelect }: Props) {
  // Gives props for the list and for each item; both have to be spread below for the centring to
  // work.
  const centred = useCentredItem(selected);
  return (
    <ScrollView
      {...centred.list}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {tabs.map(({ id, name }, index) => (
        <View key={id} {...centred.item(index)}>
          <InvestTabChip
            id={id}
            name={name}
            isSelected={index === selected}
            onTap={() => onSelect(index)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Without `flexGrow: 0` a ScrollView would grow into free height.
 */
const styles = StyleSheet.create({
  strip: { height: 48, flexGrow: 0 },
  content: { alignItems: "center", paddingHorizontal: 8, gap: 8 },
});
