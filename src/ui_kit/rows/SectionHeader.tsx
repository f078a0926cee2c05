/*
 * Renders a bar with a title, then an optional count and an optional link. The title takes the
 * free width, which pushes the other two to the end of the bar. It keeps no state; a tap on the
 * link goes straight to the caller's handler.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppText } from "../text/AppText";

interface Props {
  readonly title: string;
  /**
   * Left out only if undefined: a count of 0 is still shown.
   */
  readonly count?: number | string;
  /** A link with one word, for the whole section. */
  readonly link?: { readonly text: string; readonly onTap: () => void };
}

/** The header of a group of rows. */
export function SectionHeader({ title, count, link }: Props) {
  // The bar needs a fill of its own: it overlaps the row above by 1, and that row's divider would
  // otherwise show through.
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <AppText size="small" weight={600} role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </AppText>
      {count !== undefined && (
        <AppText size="small" color="textSecondary">
          {count}
        </AppText>
      )}
      {link && (
        <CustomTapArea hitSlop={{ top: 14, bottom: 14, left: 8, right: 8 }} onTap={link.onTap}>
          <AppText size="small" weight={600} color="accentLink" numberOfLines={1}>
            {link.text}
          </AppText>
        </CustomTapArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 32,
    // Covers the divider of the row above.
    marginTop: -1,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
});
