/*
 * Turns either plain titles or casino categories into the tabs of a `TabBarButton`. Categories win
 * over titles, and slots categories over live casino ones; the same choice decides which catalogue
 * the fallback icons come from. Each entry becomes a key and a ready-made `TabText`, coloured by
 * comparing its index with the bar's own `selectedIndex`.
 */
import { StyleSheet, View } from "react-native";
import { CategoryIcon } from "../pictures/CategoryIcon";
import { iconOfCategory, LiveCasinoTabIcon, SlotsTabIcon } from "../pictures/casinoTabIcons";
import { AppText } from "../text/AppText";
import { TabBarButton, type TabBarProps } from "./TabBarButton";

/** The part of a casino category that its tab needs. */
export interface CategoryTab {
  readonly id: string;
  readonly title: string;
  /** URL of the icon that the casino's editors chose for the category. */
  readonly icon?: string;
}

interface Props extends TabBarProps {
  readonly titles?: readonly string[];
  readonly liveCasinoCategories?: readonly CategoryTab[];
  /** If given, replaces all other tabs. */
  readonly slotsCategories?: readonly CategoryTab[];
}

/** Tabs with texts, or with casino categories and their icons. */
export function TextTabBarButton(props: Props) {
  const { titles = [], liveCasinoCategories = [], slotsCategories = [], ...bar } = props;
  // An empty list counts like a missing one: then the live casino categories are used, and if
  // these are empty too, the titles.
  const isSlots = slotsCategories.length > 0;
  const catalogue = isSlots ? SlotsTabIcon : LiveCasinoTabIcon;
  const categories = isSlots ? slotsCategories : liveCasinoCategories;
  // Titles take the shape of a category without an icon, so one mapping serves both kinds. Only
  // the title tells their keys apart, so titles must differ from each other.
  const texts = categories.length > 0 ? categories : titles.map((title) => ({ id: "", title }));
  const tabs = texts.map((category, index) => ({
    key: `${category.id} ${category.title}`,
    content: (
      <TabText
        category={category}
        fallback={iconOfCategory(catalogue, category.id)}
        isSelected={index === bar.selectedIndex}
      />
    ),
  }));
  return <TabBarButton {...bar} tabs={tabs} />;
}

interface TabTextProps {
  readonly category: CategoryTab;
  /**
   * The result of the catalogue lookup. If it is falsy and the category has no `icon` either, the
   * tab shows only its title.
   */
  readonly fallback: ReturnType<typeof iconOfCategory>;
  readonly isSelected: boolean;
}

function TabText({ category: { title, icon }, fallback, isSelected }: TabTextProps) {
  const color = isSelected ? "textPrimary" : "textSecondary";
  return (
    <View style={styles.row}>
      {(icon || fallback) && <CategoryIcon source={icon} fallback={fallback} color={color} />}
      <AppText
        size="title"
        weight={600}
        color={color}
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        testID={`TextTabBarButton_buildText_${title}_(isSelected=${isSelected})`}
        style={styles.text}
      >
        {title}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { lineHeight: 20, textAlign: "center", flexShrink: 1 },
});
