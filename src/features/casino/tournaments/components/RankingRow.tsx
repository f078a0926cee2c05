/*
 * Lays out one line of a table: an optional place, a text that takes the remaining width, and a
 * value at the end. The two flags only change its looks, so titles, other players and the player's
 * own row share the same columns.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  /**
   * Leaving it out removes the column, while an empty string keeps its width, so that the texts
   * below each other stay aligned.
   */
  readonly place?: string;
  readonly text: string;
  readonly value: string;
  /** The row of the player themselves. */
  readonly isOwn?: boolean;
  /** The row with the columns' titles. */
  readonly isHeader?: boolean;
}

/** A row of the ranking, or of its prizes. */
export function RankingRow({ place, text, value, isOwn = false, isHeader = false }: Props) {
  const colors = useAppTheme();
  // For the background the header goes before the own row; for the text colour below, it's the
  // other way round.
  const ground = isHeader ? colors.surface : isOwn ? colors.accentTintFill : undefined;
  const color = isOwn ? "accentText" : isHeader ? "textSecondary" : "textPrimary";
  const size = isHeader ? "caption" : "body";
  return (
    <View
      style={[
        styles.row,
        isHeader ? styles.header : { borderBottomWidth: 1, borderColor: colors.divider },
        { backgroundColor: ground },
      ]}
    >
      {place !== undefined && (
        <AppText
          size={size}
          weight={600}
          color={isOwn ? color : "textSecondary"}
          numberOfLines={1}
          style={styles.place}
        >
          {place}
        </AppText>
      )}
      <AppText
        size={size}
        weight={isHeader || isOwn ? 600 : 400}
        color={color}
        numberOfLines={1}
        style={styles.text}
      >
        {text}
      </AppText>
      <AppText size={size} weight={600} color={color} numberOfLines={1}>
        {value}
      </AppText>
    </View>
  );
}

/**
 * `header` follows `row` in the style list, so its height of 32 replaces 44.
 */
const styles = StyleSheet.create({
  row: { height: 44, flexDirection: "row", alignItems: "center", paddingHorizontal: 16 },
  header: { height: 32 },
  place: { width: 48, paddingEnd: 8 },
  text: { flex: 1, paddingEnd: 8 },
});
