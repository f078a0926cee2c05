import { StyleSheet } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppText } from "../text/AppText";
import { useLeftToRight } from "../text/useLeftToRight";

interface Props {
  /** Formatted in the player's odds format. */
  readonly price: string;
  readonly color?: ColorRole;
}

/** A price that no longer holds: the one before a boost or before a change. */
export function CrossedOutOdds({ price, color = "textSecondary" }: Props) {
  const leftToRight = useLeftToRight();
  return (
    <AppText
      size="caption"
      weight={600}
      color={color}
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
      style={styles.crossed}
    >
      {leftToRight(price)}
    </AppText>
  );
}

const styles = StyleSheet.create({ crossed: { textDecorationLine: "line-through" } });
