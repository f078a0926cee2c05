/*
 * Shows badges, progress outlines, timeline dots, triangles and code cells in fixed sizes and
 * colors, without state. A share is a fraction from 0 to 1, so 0.6 stands for 60 %; the first
 * badge has none and is shown whole. The outlines are made from a list of shares that also serve
 * as keys, so a value must not appear twice there. The first and last timeline dots are marked as
 * such, since a dot can't know its place.
 */
import { StyleSheet, View } from "react-native";
import { CodeCells } from "../shapes/CodeCells";
import { HexagonBadge } from "../shapes/HexagonBadge";
import { ProgressBorder } from "../shapes/ProgressBorder";
import { TimelineDot } from "../shapes/TimelineDot";
import { Triangle } from "../shapes/Triangle";
import { GallerySection } from "./GallerySection";

/** Badges, borders and other shapes. */
export const ShapesGallery = () => (
  <>
    <GallerySection title="Badges: whole, in part, large">
      <View style={styles.line}>
        <HexagonBadge width={56} height={64} color="mutedBorder" />
        <HexagonBadge width={56} height={64} color="positiveProgress" share={0.6} />
        <HexagonBadge width={120} height={160} color="accentIcon" isLarge share={0.85} />
      </View>
    </GallerySection>
    <GallerySection title="Outlines that tell how far something has come">
      <View style={styles.line}>
        {[0.25, 0.6, 1].map((share) => (
          <ProgressBorder
            key={share}
            width={96}
            height={40}
            color="positiveProgress"
            share={share}
          />
        ))}
      </View>
    </GallerySection>
    <GallerySection title="Steps">
      <View style={styles.steps}>
        <TimelineDot height={40} color="positiveIcon" isFirst isFilled />
        <TimelineDot height={40} color="iconSecondary" />
        <TimelineDot height={40} color="iconSecondary" isLast />
      </View>
    </GallerySection>
    <GallerySection title="Pointers">
      <View style={styles.line}>
        <Triangle width={12} height={6} color="iconSecondary" isUp />
        <Triangle width={12} height={6} color="iconSecondary" />
      </View>
    </GallerySection>
    <GallerySection title="A code, half of it typed">
      <View style={styles.code}>
        <CodeCells text="417" />
      </View>
    </GallerySection>
  </>
);

/**
 * The steps have no gap, so three dots of height 40 stand directly on one another and take 120 in
 * all; a gap would part them.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 16, padding: 8 },
  steps: { paddingHorizontal: 8 },
  code: { padding: 8 },
});
