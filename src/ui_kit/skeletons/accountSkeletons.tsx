import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { HairlineDivider } from "../rows/HairlineDivider";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";
import { Row, repeat, SkeletonPage, Spread } from "./skeletonParts";

function PromotionCards() {
  // The height follows from the width: with 8 on each side, a page 366 wide has cards of 350 by
  // 350 / 1.4 = 250.
  return repeat(5, () => <SkeletonBlock radius={10} style={styles.promotion} />);
}

export function PromotionsListSkeleton() {
  return (
    <SkeletonPage style={styles.top}>
      <PromotionCards />
    </SkeletonPage>
  );
}

/**
 * The same cards as in the list, below a bar 40 high.
 */
export function PromotionsPageSkeleton() {
  return (
    <SkeletonPage style={styles.top}>
      <SkeletonBlock height={40} />
      <PromotionCards />
    </SkeletonPage>
  );
}

/**
 * The page's gap is 0, so only the blocks' margins set the distances: each takes 4 + 46 + 4 = 54,
 * followed by a divider.
 */
export function TournamentListSkeleton() {
  return (
    <SkeletonPage style={styles.tight}>
      {repeat(10, () => (
        <>
          <SkeletonBlock height={46} radius={3} style={styles.tournament} />
          <HairlineDivider />
        </>
      ))}
    </SkeletonPage>
  );
}

/**
 * Five rows of three badges. Each badge is 144 high: padding 12, circle 72, gap 28 and text 12
 * make 124, which leaves 20 free at the bottom as the distance to the next row.
 */
export function AchievementsSkeleton() {
  return (
    <SkeletonPage style={styles.achievements}>
      <SkeletonBlock width={120} height={20} radius={4} style={styles.count} />
      {repeat(5, () => (
        <Row style={styles.badges}>
          {repeat(3, () => (
            <View style={styles.badge}>
              <SkeletonBlock width={72} height={72} radius={36} />
              <SkeletonBlock width={64} height={12} radius={4} />
            </View>
          ))}
        </Row>
      ))}
    </SkeletonPage>
  );
}

export function BonusJourneySkeleton() {
  const { surfaceVariant, surface, divider: borderColor } = useAppTheme();
  // The card has a shimmer group of its own, which also carries its border and fill. Inside are a
  // head, a line with blocks at both ends, and three steps, each with 6 above and below its blocks
  // of 20.
  return (
    <SkeletonPage>
      <SkeletonBlock width={200} height={40} radius={4} style={styles.besideEdges} />
      <HairlineDivider />
      <View style={[styles.padded, styles.close]}>
        <SkeletonBlock width={180} height={16} radius={4} />
        <SkeletonBlock width={200} height={26} radius={4} />
      </View>
      <ShimmerGroup style={[styles.journey, { backgroundColor: surface, borderColor }]}>
        <Row style={styles.journeyHead}>
          <SkeletonBlock width={20} height={20} radius={4} />
          <SkeletonBlock width={200} height={16} radius={4} />
        </Row>
        <Spread style={styles.journeyLine}>
          <SkeletonBlock width={150} height={13} radius={4} />
          <SkeletonBlock width={80} height={24} radius={4} />
        </Spread>
        <View style={[styles.steps, { borderColor: surfaceVariant }]}>
          {repeat(3, () => (
            <Row style={styles.step}>
              <SkeletonBlock width={20} height={20} radius={4} />
              <SkeletonBlock width={200} height={14} radius={4} />
              <SkeletonBlock width={20} height={20} radius={4} />
            </Row>
          ))}
        </View>
      </ShimmerGroup>
    </SkeletonPage>
  );
}

/**
 * One text line, exported so that it can also stand in outside the full loyalty page.
 */
export function LoyaltyHeaderLine() {
  return <SkeletonBlock height={16} radius={4} />;
}

/**
 * A circle of 80 beside two text lines, three lines, two buttons of equal width, then six more
 * lines. The circle comes from a radius of half the size.
 */
export function LoyaltyProgramSkeleton() {
  return (
    <SkeletonPage style={styles.loyalty}>
      <Row>
        <SkeletonBlock width={80} height={80} radius={40} />
        <View style={[styles.share, styles.close]}>
          <SkeletonBlock height={16} radius={4} />
          <SkeletonBlock width="60%" height={16} radius={4} />
        </View>
      </Row>
      {repeat(3, () => (
        <LoyaltyHeaderLine />
      ))}
      <Row>
        <SkeletonBlock height={40} radius={5} style={styles.share} />
        <SkeletonBlock height={40} radius={5} style={styles.share} />
      </Row>
      {repeat(6, () => (
        <LoyaltyHeaderLine />
      ))}
    </SkeletonPage>
  );
}

/** A link with an icon and two lines. */
export function IconRowSkeleton() {
  // The two lines take 13 + 4 + 11 = 28 of the fixed height of 54 and are centred, with 13 above
  // and below.
  return (
    <ShimmerGroup style={styles.iconRow}>
      <SkeletonBlock width={24} height={24} radius={4} />
      <View style={styles.close}>
        <SkeletonBlock width={150} height={13} radius={4} />
        <SkeletonBlock width={100} height={11} radius={4} />
      </View>
    </ShimmerGroup>
  );
}

/**
 * Has no height of its own: it grows to fill a parent laid out as a column, and that parent must
 * have a height.
 */
export function WebPageSkeleton() {
  return <SkeletonBlock radius={2} style={styles.share} />;
}

/**
 * `share` grows along the parent's main axis: in width inside a `Row`, in height inside a column.
 */
const styles = StyleSheet.create({
  share: { flex: 1 },
  top: { paddingTop: 8 },
  padded: { padding: 8 },
  tight: { gap: 0 },
  close: { gap: 4 },
  besideEdges: { marginHorizontal: 8 },
  promotion: { aspectRatio: 1.4, marginHorizontal: 8 },
  tournament: { marginHorizontal: 8, marginVertical: 4 },
  achievements: { gap: 0, paddingTop: 12 },
  count: { marginStart: 16, marginBottom: 12 },
  badges: { gap: 0, paddingHorizontal: 4 },
  badge: { flex: 1, height: 144, alignItems: "center", gap: 28, paddingTop: 12 },
  journey: { marginHorizontal: 8, borderWidth: 1, borderRadius: 5 },
  journeyHead: { gap: 10, paddingTop: 10, paddingHorizontal: 8 },
  journeyLine: { paddingVertical: 10, paddingHorizontal: 8 },
  steps: { borderTopWidth: 1, paddingTop: 4, paddingBottom: 12, paddingHorizontal: 10 },
  step: { gap: 10, paddingVertical: 6 },
  loyalty: { gap: 16, paddingTop: 16, paddingHorizontal: 8 },
  iconRow: { height: 54, flexDirection: "row", alignItems: "center", gap: 10 },
});
