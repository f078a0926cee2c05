import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "../text/AppText";

interface Props {
  readonly count: number;
  /** For the corner of an icon. */
  readonly isSmall?: boolean;
  /** Draws an outline that separates the badge from its icon. Use the background's colour. */
  readonly border?: ColorRole;
  readonly testID?: string;
}

/** The number of unread or pending items. */
export function CustomBadge({ count, isSmall = false, border, testID }: Props) {
  const colors = useAppTheme();
  return (
    <View
      testID={testID}
      style={[
        styles.badge,
        {
          paddingHorizontal: count < 10 && !isSmall ? 8 : 4,
          backgroundColor: colors.liveBadgeFill,
        },
        isSmall && styles.small,
        border && { borderWidth: 1, borderColor: colors[border] },
      ]}
    >
      <AppText
        size={isSmall ? "micro" : "body"}
        weight={isSmall ? 600 : 500}
        color="onBadge"
        allowFontScaling={false}
        style={styles.text}
      >
        {count < 100 ? count : "99+"}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: "center", paddingVertical: 4, borderRadius: 5 },
  small: { minWidth: 16, paddingVertical: 0 },
  text: { lineHeight: 16 },
});
