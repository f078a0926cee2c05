import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

/** What every row says, whatever a tap on it does. */
export interface ListRowTexts {
  readonly title: string;
  /** Conditions, or what the title can't say. It is never cut. */
  readonly text?: string;
  readonly icon?: IconName;
  /** No line below. Above a `SectionHeader` there is none anyway. */
  readonly isLast?: boolean;
}

interface Props extends ListRowTexts {
  readonly color?: ColorRole;
  readonly iconColor?: ColorRole;
  /** In the icon's place, 20 wide. */
  readonly leading?: ReactNode;
  /** At the end: a value, a mark, a small button. */
  readonly children?: ReactNode;
}

/** The body of a row: what it is about at the start, how it stands at the end. */
export function ListRow(props: Props) {
  const { title, text, icon, isLast, children } = props;
  const { color = "textPrimary", iconColor = "iconSecondary" } = props;
  const { leading = icon && <AppIcon name={icon} size={20} color={iconColor} /> } = props;
  const { divider } = useAppTheme();
  return (
    <View style={[styles.row, text ? styles.tall : undefined, !isLast && lineBelow(divider)]}>
      {leading}
      <View style={styles.texts}>
        <AppText weight={500} color={color} numberOfLines={2}>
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
