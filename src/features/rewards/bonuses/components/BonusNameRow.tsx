import { StyleSheet, View } from "react-native";
import { cleanText } from "@/core/localization/translate";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /** The name as the backend sends it. */
  readonly name: string;
  /** The bonus' value. */
  readonly worth?: string;
  /** Without an arrow, since a tap opens nothing. */
  readonly isPlain?: boolean;
  readonly isOver?: boolean;
}

/** The name and value of a bonus. */
export function BonusNameRow({ name, worth, isPlain = false, isOver = false }: Props) {
  const color = isOver ? "textSecondary" : "textPrimary";
  return (
    <View style={styles.row}>
      <AppText size="title" weight={600} color={color} numberOfLines={2} style={styles.name}>
        {cleanText(name)}
      </AppText>
      {worth !== undefined && (
        <AppText size="title" weight={600} color={color}>
          {worth}
        </AppText>
      )}
      {!isPlain && (
        <View style={styles.arrow}>
          <AppIcon name="chevronForward" size={12} color="iconSecondary" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12 },
  // `minWidth`: in browsers, a long word in the name would otherwise push the bonus' value off the
  // screen.
  name: { flex: 1, minWidth: 0 },
  // Aligned with the first line of the name.
  arrow: { height: 24, justifyContent: "center", marginStart: -4 },
});
