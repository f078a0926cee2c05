/*
 * Draws a placeholder for a game's results while they load: eight markets, each a full-width bar
 * above a row with one short block.
 */
import { StyleSheet } from "react-native";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** The skeleton of a game's results: markets with their winning outcomes. */
export const EventResultsSkeleton = () => (
  <SkeletonPage style={styles.page}>
    {repeat(8, () => (
      <>
        <SkeletonBlock height={36} radius={0} />
        <Row style={styles.event}>
          <SkeletonBlock width={120} height={14} radius={4} />
        </Row>
      </>
    ))}
  </SkeletonPage>
);

/**
 * The row's 40 and the bar's 36 equal the heights in `ResultLine`; change them together.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  event: { height: 40, paddingHorizontal: 16 },
});
