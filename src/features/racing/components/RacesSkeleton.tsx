/*
 * Draws a loading placeholder of six rows, each 48 high with a round mark and a bar for the name,
 * and with no gap between them.
 */
import { StyleSheet } from "react-native";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** Holds the place of regions, or of races in rows. */
export const RacesSkeleton = () => (
  <SkeletonPage style={styles.page}>
    {repeat(6, () => (
      <Row style={styles.row}>
        <SkeletonBlock width={20} height={20} radius={10} />
        <SkeletonBlock width={160} height={14} radius={4} />
      </Row>
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({
  page: { gap: 0 },
  row: { height: 48, paddingHorizontal: 16 },
});
