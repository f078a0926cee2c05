/*
 * Draws a horizontal strip of tabs, while `useTabStrip` supplies the props that centre the
 * selected one and adjust the gaps. The component keeps no selection itself: a tap reports the
 * tab's index, and the underline moves once the caller passes a new `selectedIndex`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppText } from "../text/AppText";
import { useTabStrip } from "./useTabStrip";

interface TextTab {
  /**
   * Must be unique within the strip and stay with its tab, since React matches the tabs by it
   * between renders.
   */
  readonly key: string | number;
  readonly label: string;
  /** The number of items on its page; hidden if 0. */
  readonly count?: number;
}

interface Props {
  readonly tabs: readonly TextTab[];
  readonly selectedIndex: number;
  readonly onSelected: (index: number) => void;
}

/** Scrollable text tabs. The selected one is underlined and scrolled into view. */
export function TextTabs({ tabs, selectedIndex, onSelected }: Props) {
  const { textPrimary: backgroundColor } = useAppTheme();
  const strip = useTabStrip(selectedIndex);
  return (
    <ScrollView
      {...strip.list}
      horizontal
      keyboardShouldPersistTaps="handled"
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ key, label, count }, index) => {
        const isSelected = index === selectedIndex;
        // The strip's props go on a plain outer view that is a direct child of the scroll view's
        // content, where the web version of the hook looks for the tabs. Its measured width
        // includes the tab's padding, but not the gap, which is a margin.
        return (
          <View key={key} {...strip.item(index)}>
            <CustomTapArea
              role="tab"
              aria-selected={isSelected}
              onTap={() => onSelected(index)}
              style={styles.tab}
            >
              <View style={styles.label}>
                <AppText
                  weight={isSelected ? 600 : 500}
                  color={isSelected ? "textPrimary" : "textSecondary"}
                  numberOfLines={1}
                  maxFontSizeMultiplier={1.2}
                >
                  {label}
                  {Boolean(count) && (
                    <AppText size="micro" weight={600} color="textSecondary">
                      {`  ${count}`}
                    </AppText>
                  )}
                </AppText>
                {isSelected && <View style={[styles.line, { backgroundColor }]} />}
              </View>
            </CustomTapArea>
          </View>
        );
      })}
    </ScrollView>
  );
}

/**
 * The 12 at both sides of a tab is repeated as `padding` in `findTabGap`, so the two must change
 * together. At the closest gap of -8, neighbours overlap by 8, but 12 + 12 - 8 = 16 still lies
 * between their names.
 */
const styles = StyleSheet.create({
  tabs: { paddingHorizontal: 4 },
  tab: { minWidth: 44, height: 48, alignItems: "center", paddingHorizontal: 12 },
  // The line is exactly as wide as the word.
  label: { height: 48, justifyContent: "center" },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 2 },
});
