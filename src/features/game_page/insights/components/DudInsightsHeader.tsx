/*
 * Draws a header row for the hints that holds no state of its own. The parent passes `isExpanded`
 * and gets the wanted state back through `onToggle`, and the row changes only when the parent
 * passes the new value.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { RotatingChevron } from "@/ui_kit/rows/RotatingChevron";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly isExpanded: boolean;
  /**
   * Receives the state to change to, not the current one: a tap on an expanded header calls it
   * with `false`.
   */
  readonly onToggle: (isExpanded: boolean) => void;
}

/** Opens and folds the hints. It looks like the header of a market. */
export function DudInsightsHeader({ isExpanded, onToggle }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      aria-expanded={isExpanded}
      highlight="surfaceVariant"
      hitSlop={{ top: 4, bottom: 4 }}
      onTap={() => onToggle(!isExpanded)}
      style={[styles.row, { backgroundColor }]}
    >
      <AppIcon name="statistics" size={20} color="iconSecondary" />
      <AppText weight={500} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
        {translate("RECOMMENDED_DUD_INSIGHTS_TITLE")}
      </AppText>
      <RotatingChevron isOpen={isExpanded} />
    </CustomTapArea>
  );
}

/**
 * `title` takes the free width, which pushes the chevron to the end. The height of 36 gets 4 px of
 * `hitSlop` on both sides, for a tap area of 44.
 */
const styles = StyleSheet.create({
  row: { height: 36, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  title: { flex: 1 },
});
