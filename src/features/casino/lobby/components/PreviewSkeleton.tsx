import { StyleSheet, useWindowDimensions } from "react-native";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { previewColumns, tileHeight } from "../../components/gridMeasures";

/** Holds the place of a `CasinoGamesPreview`, to the point. */
export function PreviewSkeleton() {
  const { width } = useWindowDimensions();
  const height = tileHeight(width, previewColumns);
  return (
    <ShimmerGroup style={[styles.row, { height }]}>
      {repeat(previewColumns, () => (
        <SkeletonBlock height={height - 32} radius={5} style={styles.tile} />
      ))}
    </ShimmerGroup>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  tile: { flex: 1 },
});
