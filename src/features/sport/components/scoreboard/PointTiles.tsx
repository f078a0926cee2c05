/*
 * Shows a row of tiles, one for each shot, with the sum at its end. The tiles scroll sideways,
 * while the sum stands outside the `ScrollView` and stays visible. Tiles show the values as they
 * were sent, but the sum counts anything that isn't a number as 0: "10.1", "x" and 9.9 give 20. It
 * is rounded to three decimals and turned back into a number, which removes trailing zeros.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppText } from "@/ui_kit/text/AppText";

/** The points of each shot, followed by their sum. */
export function PointTiles({ points }: { readonly points: readonly Json[] }) {
  const colors = useAppTheme();
  return (
    <View style={styles.row}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.points}
        contentContainerStyle={styles.tiles}
      >
        {points.map((value, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a shot is known by its number.
          <View key={index} style={[styles.tile, { backgroundColor: colors.scoreFill }]}>
            <Points value={value} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.total}>
        <Points value={sumOf(points)} />
      </View>
    </View>
  );
}

/**
 * Used for shots and sum alike. A `Json` value needn't be a string, hence the conversion.
 */
const Points = ({ value }: { readonly value: Json }) => (
  <AppText size="small" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
    {String(value)}
  </AppText>
);

/** Points have tenths, whose binary sum may be 30.099999999999998. */
const sumOf = (points: readonly Json[]) =>
  Number(points.reduce<number>((sum, value) => sum + (Number(value) || 0), 0).toFixed(3));

const styles = StyleSheet.create({
  row: { height: 32, flexDirection: "row", gap: 8 },
  points: { flex: 1 },
  tiles: { gap: 4 },
  tile: {
    minWidth: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 6,
    borderRadius: 20,
  },
  total: { minWidth: 32, alignItems: "flex-end", justifyContent: "center" },
});
