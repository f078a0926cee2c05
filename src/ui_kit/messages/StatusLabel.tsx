import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppIcon, type IconName } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Look {
  readonly icon: IconName;
  readonly iconColor: ColorRole;
  readonly color: ColorRole;
}

const looks = {
  running: { icon: "clock", iconColor: "iconSecondary", color: "textPrimary" },
  done: { icon: "check", iconColor: "positiveIcon", color: "successText" },
  /** The player still has to do something, such as send a document. */
  missing: { icon: "warning", iconColor: "warning", color: "warning" },
  refused: { icon: "close", iconColor: "errorIcon", color: "errorText" },
  cancelled: { icon: "refresh", iconColor: "iconSecondary", color: "textSecondary" },
  offered: { icon: "gift", iconColor: "iconSecondary", color: "textPrimary" },
  expired: { icon: "hourglass", iconColor: "iconSecondary", color: "textSecondary" },
  /** Sent, but not delivered yet. */
  inTransit: { icon: "arrowForward", iconColor: "iconSecondary", color: "textPrimary" },
  /** A step that the player hasn't reached yet. */
  locked: { icon: "lock", iconColor: "iconSecondary", color: "textSecondary" },
} satisfies Record<string, Look>;

export type StatusKind = keyof typeof looks;

interface Props {
  readonly kind: StatusKind;
  readonly text: string;
  readonly testID?: string;
  readonly textTestID?: string;
}

/** The status of something that the player started, such as a payment. */
export function StatusLabel({ kind, text, testID, textTestID }: Props) {
  const { icon, iconColor, color } = looks[kind];
  return (
    <View testID={testID} style={styles.row}>
      <AppIcon name={icon} size={20} color={iconColor} />
      <AppText size="small" weight={600} color={color} testID={textTestID} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  text: { flexShrink: 1 },
});
