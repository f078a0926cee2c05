/*
 * Draws placeholders for balances, wallets, staking and investments. Most of them wrap their rows
 * in a `SkeletonPage` or `ShimmerGroup`, so that one highlight crosses the blocks together, while
 * a lone block brings its own. Sizes are fixed in the styles; colours that depend on the theme are
 * read during rendering and added to them.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";
import { Row, repeat, SkeletonGrid, SkeletonPage, Spread } from "./skeletonParts";

/** The two amounts at the end of the app bar. */
export function BalanceSkeleton() {
  return (
    <ShimmerGroup style={styles.balance}>
      <SkeletonBlock width={80} height={16} />
      <SkeletonBlock width={80} height={16} />
    </ShimmerGroup>
  );
}

/** Placeholder for a value whose label is already visible. */
export function ValueSkeleton() {
  return <SkeletonBlock width={60} height={18} radius={2} />;
}

export function BalanceHistoryGridSkeleton() {
  // 15 cells in 3 columns make 5 rows. The count has to stay a multiple of the columns, since
  // `repeat` drops a fraction of a row.
  return (
    <SkeletonPage style={styles.padded}>
      <SkeletonGrid columns={3} count={15} aspectRatio={183 / 88} radius={5} />
    </SkeletonPage>
  );
}

interface ListProps {
  /**
   * Number of placeholder entries; 0 leaves the page empty.
   */
  readonly count: number;
}

export function FilteredListSkeleton({ count }: ListProps) {
  // `tight` overrides the page's gap of 8, so the entries' own padding sets the distance: 24 below
  // one and 6 above the next make 30. The line widths double as keys and must differ from each
  // other.
  return (
    <SkeletonPage style={styles.tight}>
      {repeat(count, () => (
        <View style={styles.entry}>
          <Spread style={styles.entryHead}>
            <SkeletonBlock width={200} height={18} radius={3} />
            <SkeletonBlock width={50} height={18} radius={4} />
          </Spread>
          {[120, 150, 110, 140].map((width) => (
            <Spread key={width}>
              <SkeletonBlock width={width} height={12} radius={4} />
              <SkeletonBlock width={90} height={12} radius={4} />
            </Spread>
          ))}
        </View>
      ))}
    </SkeletonPage>
  );
}

export function WalletListSkeleton({ count }: ListProps) {
  return (
    <SkeletonPage style={styles.tight}>
      {repeat(count, () => (
        <View style={styles.wallet}>
          <Row>
            <SkeletonBlock width={104} height={56} radius={3} />
            <SkeletonBlock width={170} height={18} radius={4} />
          </Row>
          <Row>
            <SkeletonBlock height={40} radius={3} style={styles.share} />
            <SkeletonBlock height={40} radius={4} style={styles.share} />
          </Row>
        </View>
      ))}
    </SkeletonPage>
  );
}

export function WalletRowsSkeleton() {
  // The rows are painted in `surface`, and the group gets the same role as its `ground`. With
  // another ground, the highlight would show between the blocks too.
  const { surface: backgroundColor, divider: borderColor } = useAppTheme();
  return (
    <ShimmerGroup ground="surface">
      {repeat(3, () => (
        <Spread style={[styles.walletRow, { backgroundColor, borderColor }]}>
          <SkeletonBlock width={150} height={13} radius={4} />
          <SkeletonBlock width={50} height={16} radius={4} />
        </Spread>
      ))}
    </ShimmerGroup>
  );
}

export function StakingSkeleton() {
  // The first pair of buttons is split 3 to 1 after padding and gap. On a width of 392, 392 - 16 -
  // 16 = 360 remains, which gives 270 and 90.
  return (
    <SkeletonPage style={styles.staking}>
      <SkeletonBlock height={120} />
      <StakingLines widths={[271, 200]} />
      <Row style={styles.inset}>
        <SkeletonBlock height={43} radius={3} style={styles.threeShares} />
        <SkeletonBlock height={43} radius={3} style={styles.share} />
      </Row>
      <StakingLines widths={[271, 200]} />
      <SkeletonBlock height={43} radius={3} style={styles.besideEdges} />
      <StakingLines widths={[271, 200, 150]} />
      <SkeletonBlock height={43} />
    </SkeletonPage>
  );
}

/**
 * Widths must not repeat within one call, because they are the keys of the lines.
 */
function StakingLines({ widths }: { readonly widths: readonly number[] }) {
  return (
    <View style={styles.stakingLines}>
      {widths.map((width) => (
        <SkeletonBlock key={width} width={width} height={16} radius={3} />
      ))}
    </View>
  );
}

export function InvestBookSkeleton() {
  // The border colour comes from the theme, so it can't be part of the static styles below.
  const { divider: borderColor } = useAppTheme();
  return (
    <SkeletonPage>
      <Row style={[styles.filters, { borderColor }]}>
        {repeat(3, () => (
          <SkeletonBlock width={120} height={32} radius={5} />
        ))}
      </Row>
      <SkeletonGrid columns={2} count={6} aspectRatio={1} radius={16} />
    </SkeletonPage>
  );
}

/**
 * `inset` sets a gap of 16, which replaces the 8 of `Row` because a passed style is applied last.
 */
const styles = StyleSheet.create({
  share: { flex: 1 },
  threeShares: { flex: 3 },
  inset: { paddingHorizontal: 8, gap: 16 },
  besideEdges: { marginHorizontal: 8 },
  padded: { padding: 8 },
  tight: { gap: 0 },
  balance: { gap: 4, paddingVertical: 8 },
  entry: { gap: 8, paddingHorizontal: 8, paddingTop: 6, paddingBottom: 24 },
  entryHead: { marginBottom: 7 },
  wallet: { gap: 8, paddingHorizontal: 8, paddingVertical: 16 },
  walletRow: { paddingHorizontal: 8, paddingVertical: 12, borderBottomWidth: 1 },
  staking: { gap: 20 },
  stakingLines: { gap: 16, padding: 8 },
  filters: { gap: 4, paddingVertical: 8, borderBottomWidth: 1 },
});
