/*
 * Draws the placeholder for a text as six groups of three bars, 18 in all, and takes no props.
 */
import { StyleSheet } from "react-native";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** The skeleton of a text: paragraphs, each with a short last line. */
export const TextSkeleton = () => (
  <SkeletonPage style={styles.page}>
    {repeat(6, () => (
      <>
        <SkeletonBlock height={14} radius={3} />
        <SkeletonBlock height={14} radius={3} />
        <SkeletonBlock height={14} radius={3} style={styles.last} />
      </>
    ))}
  </SkeletonPage>
);

/**
 * The bottom margin of each third bar widens the gap to the next group, which sets the paragraphs
 * apart.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 12 },
  last: { width: "60%", marginBottom: 12 },
});
