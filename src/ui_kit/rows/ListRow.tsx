import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";
import { lineLimit } from "../text/lineLimit";

/** The texts that all kinds of rows have. */
export interface ListRowTexts {
  readonly title: string;
  /** Conditions or details. Never truncated. */
  readonly text?: string;
  readonly icon?: IconName;
  /** Hides the divider. Above a `SectionHeader` it's hidden anyway. */
  readonly isLast?: boolean;
}

interface Props extends ListRowTexts {
  readonly color?: ColorRole;
  readonly iconColor?: ColorRole;
  /** Replaces the icon; its width should be 20. */
  readonly leading?: ReactNode;
  /** Shown at the end: a value, an icon or a small button. */
  readonly children?: ReactNode;
}

/** The layout of a list's row: icon and texts at the start, value or control at the end. */
export function ListRow(props: Props) {
  const { title, text, icon, isLast, children } = props;
  const { color = "textPrimary", iconColor = "iconSecondary" } = props;
  const { leading = icon && <AppIcon name={icon} size={20} color={iconColor} /> } = props;
  const { divider } = useAppTheme();
  return (
    <View style={[styles.row, text ? styles.tall : undefined, !isLast && lineBelow(divider)]}>
      {leading}
      <View style={styles.texts}>
        <AppText weight={500} color={color} numberOfLines={lineLimit(2)}>
          {title}
        </AppText>
        {Boolean(text) && (
          <AppText size="small" color="textSecondary">
            {text}
          </AppText>
        )}
      </View>
      {children}
    </View>
  );
}

const lineBelow = (borderColor: string) => ({ borderBottomWidth: 1, borderColor });

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 3,
  },
  tall: { minHeight: 56, paddingVertical: 8 },
  texts: { flex: 1 },
});
