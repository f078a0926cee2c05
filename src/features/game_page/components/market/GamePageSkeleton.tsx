/*
 * Draws the placeholder of a whole game page: a score between two round logos, four tabs, and six
 * markets with two outcomes each. Fixed heights in the styles give each part its space.
 */
import { StyleSheet, View } from "react-native";
import { Row, repeat, SkeletonPage, Spread } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

export function GamePageSkeleton() {
  return (
    <SkeletonPage style={styles.page}>
      <Spread style={styles.score}>
        <SkeletonBlock width={40} height={40} radius={20} />
        <SkeletonBlock width={120} height={36} radius={5} />
        <SkeletonBlock width={40} height={40} radius={20} />
      </Spread>
      <Row style={styles.tabs}>
        {repeat(4, () => (
          <SkeletonBlock width={64} height={14} radius={4} />
        ))}
      </Row>
      {repeat(6, () => (
        <View>
          <SkeletonBlock height={36} />
          <Row style={styles.outcomes}>
            <Outcome />
            <Outcome />
          </Row>
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * Shares the row's width equally with its neighbour through flex: 1, and centres a name above a
 * price.
 */
const Outcome = () => (
  <ShimmerGroup style={styles.outcome}>
    <SkeletonBlock width={88} height={12} radius={4} />
    <SkeletonBlock width={40} height={14} radius={4} />
  </ShimmerGroup>
);

/**
 * With no gap between the parts, the heights simply add up: 88 for the score, 48 for the tabs and
 * 6 × (36 + 56) = 552 for the markets, 688 in all.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  score: { height: 88, paddingHorizontal: 52 },
  tabs: { height: 48, gap: 24, paddingHorizontal: 16 },
  outcomes: { height: 56 },
  outcome: { flex: 1, alignItems: "center", gap: 8 },
});
