/*
 * Draws a shimmering grid of blocks with the height and corner radius of ProviderTile.
 */
import { StyleSheet, View } from "react-native";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/**
 * Gives the keys of the rows and, cut to the first three, those of the columns: 6 rows of 3 make
 * 18 blocks.
 */
const rows = [1, 2, 3, 4, 5, 6];

export const ProvidersSkeleton = () => (
  <ShimmerGroup style={styles.rows}>
    {rows.map((row) => (
      <View key={row} style={styles.row}>
        {rows.slice(0, 3).map((column) => (
          <SkeletonBlock key={column} height={64} radius={5} style={styles.tile} />
        ))}
      </View>
    ))}
  </ShimmerGroup>
);

const styles = StyleSheet.create({
  rows: { gap: 8, paddingHorizontal: 8 },
  row: { flexDirection: "row", gap: 8 },
  tile: { flex: 1 },
});
