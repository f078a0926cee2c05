/*
 * Shows eight placeholder rows, each with one bar, in the place of links that are still loading.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** The skeleton of a list of links. */
export function ChaptersSkeleton() {
  // The divider's colour depends on the theme, so it is added while rendering and not in the fixed
  // styles.
  const { divider: borderColor } = useAppTheme();
  return (
    <SkeletonPage style={styles.page}>
      {repeat(8, () => (
        <View style={[styles.row, { borderColor }]}>
          <SkeletonBlock width={180} height={14} radius={3} />
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * Without a gap, the rows touch and just their bottom lines part them.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  row: { height: 48, justifyContent: "center", paddingHorizontal: 16, borderBottomWidth: 1 },
});
