import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { sectionTitleHeight } from "@/ui_kit/rows/SectionTitle";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { previewColumns, tileHeight } from "../../components/gridMeasures";

/** Height of the name below a game's picture. */
const nameHeight = 32;

interface Props {
  /** Adds the title of a category. */
  readonly hasTitle?: boolean;
}

/** Placeholder for a `CasinoGamesPreview`, with exactly its height. */
export function PreviewSkeleton({ hasTitle = false }: Props) {
  const { width } = useWindowDimensions();
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const height = tileHeight(width, previewColumns);
  return (
    <ShimmerGroup style={[styles.row, hasTitle && styles.titled]}>
      {hasTitle && <View style={[styles.title, { backgroundColor }]} />}
      {/* A lobby has many of these, and plain views render in half the time of `SkeletonBlock`s. */}
      {repeat(previewColumns, () => (
        <View style={[styles.tile, { height: height - nameHeight, backgroundColor }]} />
      ))}
    </ShimmerGroup>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  titled: { paddingTop: sectionTitleHeight },
  title: { position: "absolute", top: 14, start: 16, width: 104, height: 16, borderRadius: 4 },
  tile: { flex: 1, marginBottom: nameHeight, borderRadius: 5 },
});
