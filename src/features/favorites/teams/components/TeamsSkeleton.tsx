/*
 * Draws three shimmering placeholder rows, each with a round logo and two lines of text.
 */
import { StyleSheet, View } from "react-native";
import { Row, repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** The skeleton of a few teams. */
export const TeamsSkeleton = () => (
  <ShimmerGroup>
    {repeat(3, () => (
      <Row style={styles.row}>
        <SkeletonBlock width={20} height={20} radius={10} />
        <View style={styles.texts}>
          <SkeletonBlock width={160} height={12} />
          <SkeletonBlock width={80} height={10} />
        </View>
      </Row>
    ))}
  </ShimmerGroup>
);

/**
 * The two lines take 12 + 8 + 10 = 30 of the row's 57. A loaded TeamRow is at least 56 high.
 */
const styles = StyleSheet.create({
  row: { height: 57, gap: 8, paddingHorizontal: 16 },
  texts: { gap: 8 },
});
