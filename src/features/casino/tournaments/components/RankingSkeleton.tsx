import { StyleSheet } from "react-native";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** They fill the screen, so that the tabs above stay where they are. */
const rows = 20;

/** Rows of a ranking that are on their way. */
export const RankingSkeleton = () => (
  <ShimmerGroup style={styles.column}>
    {repeat(rows, () => (
      <SkeletonBlock height={20} radius={3} />
    ))}
  </ShimmerGroup>
);

const styles = StyleSheet.create({
  column: { gap: 24, paddingHorizontal: 16, paddingVertical: 12 },
});
