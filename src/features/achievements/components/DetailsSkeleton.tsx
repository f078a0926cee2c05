/*
 * Draws grey placeholder shapes in the order of the details page: picture, progress line, title
 * and text.
 */
import { StyleSheet } from "react-native";
import { SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** The place of an achievement that is on its way. */
export const DetailsSkeleton = () => (
  <SkeletonPage style={styles.page}>
    <SkeletonBlock width={160} height={160} radius={80} />
    <SkeletonBlock width={176} height={4} radius={2} />
    <SkeletonBlock width={140} height={24} radius={4} />
    <SkeletonBlock width={280} height={16} radius={4} />
  </SkeletonPage>
);

/**
 * The blocks have fixed widths, so centring them is what lines them up like the page's centred
 * content.
 */
const styles = StyleSheet.create({
  page: { alignItems: "center", gap: 24, paddingTop: 48 },
});
