import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { previewColumns, tileHeight } from "../../components/gridMeasures";

/** Holds the place of a `CasinoGamesPreview`, to the point. */
export function PreviewSkeleton() {
  const { width } = useWindowDimensions();
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const height = tileHeight(width, previewColumns);
  return (
    <ShimmerGroup style={[styles.row, { height }]}>
      {/* A lobby draws many of them: blocks that are plain views cost half. */}
      {repeat(previewColumns, () => (
        <View style={[styles.tile, { height: height - 32, backgroundColor }]} />
      ))}
    </ShimmerGroup>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  tile: { flex: 1, borderRadius: 5 },
});
