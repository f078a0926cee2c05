/*
 * Draws a horizontal strip of tabs, one for each market group, with a line under the selected one.
 * It keeps no selection itself: a tap reports the index through `onSelected`, and the strip
 * changes when the parent passes a new `selectedIndex`. That index also goes to `useCentredItem`,
 * whose props are spread on the list and on each tab.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { allMarkets, type MarketGroupModel } from "@/core/sport/marketGroups";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { useCentredItem } from "@/ui_kit/motion/useCentredItem";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly groups: readonly MarketGroupModel[];
  readonly selectedIndex: number;
  readonly onSelected: (index: number) => void;
}

/** The groups into which the backend sorts a game's markets. */
export function MarketGroupTabStrip({ groups, selectedIndex, onSelected }: Props) {
  // Renamed so that it can go straight into the style of the line, which thus has the colour of
  // the selected label.
  const { textPrimary: backgroundColor } = useAppTheme();
  const centred = useCentredItem(selectedIndex);
  return (
    <ScrollView
      {...centred.list}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
    >
      {groups.map((group, index) => {
        // Compared by position, not by `group.id`, so `selectedIndex` has to refer to the same
        // order as `groups`.
        const isSelected = index === selectedIndex;
        return (
          <View key={group.id} {...centred.item(index)}>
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
                  {marketGroupLabel(group)}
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

/** Two groups are ours, the backend has named all others. */
function marketGroupLabel({ name }: MarketGroupModel): string {
  // Our own groups carry a fixed name instead of a readable one, so they are recognized by it and
  // translated. "SPORT.OTHER_GROUP" is itself the translation key; any other name is shown as it
  // came.
  if (name === allMarkets.name) return translate("SPORT.LINE_GAMES_HEAD.ALL_MARKETS");
  return name === "SPORT.OTHER_GROUP" ? translate(name) : name;
}

const styles = StyleSheet.create({
  tabs: { paddingEnd: 4 },
  tab: { minWidth: 44, height: 48, alignItems: "center", paddingHorizontal: 12 },
  // The line is exactly as wide as the word.
  label: { height: 48, justifyContent: "center" },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 2 },
});
