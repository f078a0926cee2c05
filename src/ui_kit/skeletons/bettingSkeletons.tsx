import { StyleSheet, View, type ViewStyle } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { HairlineDivider } from "../rows/HairlineDivider";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";
import { Row, repeat, SkeletonPage, Spread } from "./skeletonParts";

interface GameRowProps {
  /** Height of the line below the teams; 0 if there is none. */
  readonly lineHeight?: number;
}

/** A game of a list: time, two teams, prices. */
export function GameRowSkeleton({ lineHeight = 0 }: GameRowProps) {
  const { gameCardDivider: borderColor, surfaceVariant: backgroundColor } = useAppTheme();
  // The blocks are positioned absolutely and add no height, so the margin above the prices has to
  // keep their space free. Without an extra line, the row is 78 + 40 + 8 + 1 = 127 high; a
  // `lineHeight` of 20 makes it 147.
  return (
    <ShimmerGroup style={[styles.game, { borderColor }]}>
      {/* Plain views instead of `SkeletonBlock`, at a third of the cost: a page renders many of these first. */}
      {gameBlocks.map((style, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change places.
        <View key={index} style={[styles.gameBlock, style, { backgroundColor }]} />
      ))}
      <View style={[styles.prices, { marginTop: pricesTop + lineHeight }]}>
        {repeat(3, () => (
          <View style={[styles.price, { backgroundColor }]} />
        ))}
      </View>
    </ShimmerGroup>
  );
}

/**
 * A single bar without a page around it, for use inside other content.
 */
export function EventDetailsSkeleton() {
  return <SkeletonBlock height={48} radius={5} style={styles.details} />;
}

/**
 * Four items, each with a full-width bar, a line with blocks at both ends, and two text lines. The
 * gap of 36 between items exceeds the 24 within one, which keeps them apart visually.
 */
export function MultiplesOfTheDaySkeleton() {
  return (
    <SkeletonPage style={styles.multiples}>
      {repeat(4, () => (
        <View style={styles.multiple}>
          <SkeletonBlock height={32} />
          <Spread style={styles.inset}>
            <SkeletonBlock width={130} height={16} radius={3} />
            <SkeletonBlock width={50} height={16} radius={3} />
          </Spread>
          <SkeletonBlock width={184} height={16} radius={3} style={styles.besideEdges} />
          <SkeletonBlock width={271} height={16} radius={3} style={styles.besideEdges} />
        </View>
      ))}
    </SkeletonPage>
  );
}

export function ResultsListSkeleton() {
  // Ten groups of three lines make 30. The varied widths look like names of different length.
  // Fragments keep the lines direct children of the page, so its gap of 0 applies to them.
  return (
    <SkeletonPage style={styles.tight}>
      {repeat(10, () => (
        <>
          <ResultLine width={200} />
          <ResultLine width={160} />
          <ResultLine width={220} />
        </>
      ))}
    </SkeletonPage>
  );
}

/**
 * Takes 8 + 30 + 8 = 46 plus the divider. Only the first block varies in width; the second stays
 * at the end.
 */
function ResultLine({ width }: { readonly width: number }) {
  return (
    <>
      <Spread style={styles.padded}>
        <SkeletonBlock width={width} height={30} radius={4} />
        <SkeletonBlock width={40} height={30} radius={4} />
      </Spread>
      <HairlineDivider />
    </>
  );
}

/**
 * A heading, a block with two short lines and both teams, then three of the lines that the results
 * list uses.
 */
export function ResultDetailsSkeleton() {
  return (
    <SkeletonPage style={styles.tight}>
      <SkeletonBlock width={200} height={20} radius={4} style={styles.heading} />
      <HairlineDivider />
      <View style={[styles.padded, styles.close]}>
        <SkeletonBlock width={100} height={20} radius={4} />
        <SkeletonBlock width={60} height={20} radius={4} />
        <ResultTeam nameWidth={80} />
        <ResultTeam nameWidth={130} />
      </View>
      <HairlineDivider />
      {repeat(3, () => (
        <ResultLine width={220} />
      ))}
    </SkeletonPage>
  );
}

/**
 * The automatic margin of the last block takes up the free width, so it stays at the end whatever
 * `nameWidth` is.
 */
function ResultTeam({ nameWidth }: { readonly nameWidth: number }) {
  return (
    <Row>
      <SkeletonBlock width={30} height={30} radius={4} />
      <SkeletonBlock width={nameWidth} height={30} radius={4} />
      <SkeletonBlock width={30} height={30} radius={4} style={styles.atEnd} />
    </Row>
  );
}

export function AutoCashoutSkeleton() {
  return (
    <ShimmerGroup style={styles.cashout}>
      <SkeletonBlock width={272} height={16} radius={3} />
      <SkeletonBlock width={224} height={16} radius={3} />
      <SkeletonBlock height={40} radius={3} />
    </ShimmerGroup>
  );
}

/**
 * Below the first line, its margin of 8 and the gap of 4 add up to 12, while the other two are 4
 * apart. The padding of 16 at the bottom separates groups when they are stacked, as in
 * `BetslipSkeleton`.
 */
export function BetslipLinesSkeleton() {
  return (
    <ShimmerGroup style={styles.lines}>
      <SkeletonBlock width={272} height={15} radius={3} style={styles.firstLine} />
      <SkeletonBlock width={184} height={13} radius={3} />
      <SkeletonBlock width={184} height={13} radius={3} />
    </ShimmerGroup>
  );
}

/**
 * The container of the three groups sets no gap, since each group brings its own space at the
 * bottom.
 */
export function BetslipSkeleton() {
  return (
    <ShimmerGroup style={styles.betslip}>
      <SkeletonBlock height={32} />
      <SkeletonBlock width={271} height={16} radius={3} style={styles.besideEdges} />
      <View style={styles.inset}>
        {repeat(3, () => (
          <BetslipLinesSkeleton />
        ))}
      </View>
    </ShimmerGroup>
  );
}

/** Placed bets, each on a card. */
export function MyBetsSkeleton() {
  // The fill makes each bet look like a card. Its five lines are 14, 12, 14, 14 and 12 high; with
  // four gaps of 12 and the padding of 8, a card is 130 high.
  const { surface: backgroundColor } = useAppTheme();
  return (
    <SkeletonPage>
      {repeat(6, () => (
        <View style={[styles.bet, { backgroundColor }]}>
          <SkeletonBlock width={96} height={14} radius={4} />
          <Spread>
            <SkeletonBlock width={88} height={12} radius={4} />
            <SkeletonBlock width={104} height={12} radius={4} />
          </Spread>
          <SkeletonBlock width={64} height={14} radius={4} />
          <Spread>
            <SkeletonBlock width={120} height={14} radius={4} />
            <SkeletonBlock width={40} height={14} radius={4} />
          </Spread>
          <Spread>
            <SkeletonBlock width={48} height={12} radius={4} />
            <SkeletonBlock width={64} height={12} radius={4} />
          </Spread>
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * Must stay below the lowest block of `gameBlocks`: the second team's circle ends at 50 + 1 + 20 =
 * 71, which leaves 7 free.
 */
const pricesTop = 78;

/**
 * Two blocks for the top line, then three for each team: circle, name and a small square at the
 * end. In the first team's line, the circle spans 29 to 49 and the name 32 to 46, so both are
 * centred at 39. `start` and `end` let the positions mirror in right-to-left layouts.
 */
const gameBlocks: readonly ViewStyle[] = [
  { top: 12, start: 16, width: 96, height: 12 },
  { top: 12, end: 16, width: 40, height: 12 },
  ...[28, 50].flatMap((top, team): ViewStyle[] => [
    { top: top + 1, start: 16, width: 20, height: 20, borderRadius: 10 },
    { top: top + 4, start: 44, width: team === 0 ? 168 : 132, height: 14 },
    { top: top + 4, end: 16, width: 14, height: 14 },
  ]),
];

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 8 },
  besideEdges: { marginHorizontal: 8 },
  padded: { padding: 8 },
  close: { gap: 4 },
  tight: { gap: 0 },
  atEnd: { marginStart: "auto" },
  game: { paddingBottom: 8, borderBottomWidth: 1 },
  gameBlock: { position: "absolute", borderRadius: 4 },
  prices: { flexDirection: "row", gap: 4, paddingHorizontal: 8 },
  price: { flex: 1, height: 40, borderRadius: 4 },
  details: { marginHorizontal: 12 },
  multiples: { gap: 36, paddingTop: 36 },
  multiple: { gap: 24 },
  heading: { marginHorizontal: 8, marginBottom: 4 },
  cashout: { gap: 32, paddingHorizontal: 8, paddingVertical: 16 },
  lines: { gap: 4, paddingBottom: 16 },
  firstLine: { marginBottom: 8 },
  betslip: { gap: 24 },
  bet: { gap: 12, marginHorizontal: 8, padding: 8, borderRadius: 5 },
});
