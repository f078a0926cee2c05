/*
 * Stands in for the list of regions while it loads: 12 rows, as many as the list treats as
 * visible, with blocks for the mark, the name and the count.
 */
import { StyleSheet } from "react-native";
import { Row, repeat, SkeletonPage, Spread } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

export function RegionListSkeleton() {
  return (
    <SkeletonPage style={styles.page}>
      {repeat(12, () => (
        <Spread style={styles.region}>
          <Row>
            <SkeletonBlock width={20} height={20} radius={10} />
            <SkeletonBlock width={140} height={14} radius={4} />
          </Row>
          <SkeletonBlock width={24} height={12} radius={4} />
        </Spread>
      ))}
    </SkeletonPage>
  );
}

/**
 * 49 is also the height of the list's own placeholder rows.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  region: { height: 49, paddingHorizontal: 16 },
});
