/*
 * Shows a row of sports that scrolls sideways, each with its icon, number of games and name. The
 * strip holds no selection of its own: the parent passes the selected id, a tap hands the tapped
 * id back, and the mark moves once the parent renders with the new id.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/AppIcon";
import { AppText } from "@/ui_kit/AppText";
import { CustomTapArea } from "@/ui_kit/CustomTapArea";
import { sportInfoFor } from "../catalog/sportInfoFor";
import type { SportTabItem } from "../lists/groupGamesBySport";

interface Props {
  readonly sports: readonly SportTabItem[];
  /**
   * With `undefined`, or an id that isn't in the list, no tab is marked.
   */
  readonly selectedSportId: number | undefined;
  /**
   * Also called for a tap on the tab that is already selected.
   */
  readonly onSelected: (sportId: number) => void;
}

export function SportTabStrip({ sports, selectedSportId, onSelected }: Props) {
  const colors = useAppTheme();
  return (
    <View style={[styles.strip, { borderColor: colors.divider }]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} role="tablist">
        {sports.map((sport) => (
          <SportTab
            key={sport.id}
            sport={sport}
            isSelected={sport.id === selectedSportId}
            onTap={() => onSelected(sport.id)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

interface TabProps {
  readonly sport: SportTabItem;
  readonly isSelected: boolean;
  readonly onTap: () => void;
}

function SportTab({ sport, isSelected, onTap }: TabProps) {
  const colors = useAppTheme();
  // A name from the catalog is a text key and gets translated; without one, the tab falls back to
  // the name that came with the item.
  const { icon, name } = sportInfoFor(sport.id);
  // For the count and the name. The icon has a quieter colour of its own while unselected.
  const color = isSelected ? "textPrimary" : "textSecondary";
  return (
    <CustomTapArea role="tab" aria-selected={isSelected} onTap={onTap} style={styles.tab}>
      <View style={styles.top}>
        <AppIcon name={icon} size={20} color={isSelected ? "textPrimary" : "iconSecondary"} />
        <AppText size="small" weight={600} color={color}>
          {sport.gamesCount}
        </AppText>
      </View>
      <AppText size="small" weight={isSelected ? 600 : 500} color={color} numberOfLines={1}>
        {name ? translate(name) : sport.name}
      </AppText>
      {isSelected && <View style={[styles.mark, { backgroundColor: colors.textPrimary }]} />}
    </CustomTapArea>
  );
}

/**
 * The strip's 72 points include its border of 1, which leaves 71 for a tab. The mark at the bottom
 * of the tab thus lies right on top of the border.
 */
const styles = StyleSheet.create({
  strip: { height: 72, borderBottomWidth: 1 },
  tab: { minWidth: 96, height: 71, alignItems: "center", justifyContent: "center", gap: 4 },
  top: { flexDirection: "row", alignItems: "center", gap: 8 },
  mark: { position: "absolute", bottom: 0, height: 2, width: "60%" },
});
