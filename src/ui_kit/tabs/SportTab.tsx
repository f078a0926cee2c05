/*
 * Lays out one tab: the icon with an optional count beside it, the title below, and a line at the
 * bottom while it's selected. It neither handles taps nor keeps the selection; both are up to
 * whoever renders it.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "../text/AppText";

interface Props {
  readonly title: string;
  /** An icon of size 24, in the sport's colour while the tab is selected. */
  readonly icon: ReactNode;
  /**
   * Zero is shown too; only undefined leaves the number out.
   */
  readonly count?: number;
  readonly isSelected: boolean;
  /** In the upper end corner: a pin, where sports can be pinned. */
  readonly corner?: ReactNode;
  readonly testID?: string;
}

/** A sport's tab. */
export function SportTab({ title, icon, count, isSelected, corner, testID }: Props) {
  const colors = useAppTheme();
  // Colours the title and the count. The icon is passed in ready-made, so the caller has to match
  // its colour to `isSelected`.
  const color = isSelected ? "textPrimary" : "textSecondary";
  return (
    <View testID={testID} style={styles.tab}>
      <View style={styles.icon}>
        {icon}
        {count !== undefined && (
          <AppText size="small" weight={600} color={color} allowFontScaling={false}>
            {count}
          </AppText>
        )}
      </View>
      <View style={styles.title}>
        <AppText
          size="small"
          weight={isSelected ? 600 : 500}
          color={color}
          numberOfLines={1}
          allowFontScaling={false}
        >
          {title}
        </AppText>
        {isSelected && <View style={[styles.line, { backgroundColor: colors.storyText }]} />}
      </View>
      {corner !== undefined && <View style={styles.corner}>{corner}</View>}
    </View>
  );
}

/**
 * Of the height of 72, the padding takes 14 and the icon 24, which leaves 34 for the title. Its
 * lower edge is thus the tab's, where the line lies, as wide as the title. Larger system fonts
 * wouldn't fit, so the texts don't scale.
 */
const styles = StyleSheet.create({
  tab: { minWidth: 96, height: 72, alignItems: "center", paddingTop: 14, paddingHorizontal: 4 },
  icon: { height: 24, flexDirection: "row", alignItems: "center", gap: 6 },
  title: { flex: 1, maxWidth: "100%", paddingTop: 4 },
  line: { position: "absolute", start: 0, end: 0, bottom: 0, height: 2 },
  corner: { position: "absolute", top: 4, end: 4 },
});
