import { Fragment, type ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";

interface BoxProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** Renders the same element this many times. */
export const repeat = (count: number, render: () => ReactNode) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have no order to keep.
  Array.from({ length: count }, (_, index) => <Fragment key={index}>{render()}</Fragment>);

/** A full-page skeleton, clipped at the end of the page. */
export function SkeletonPage({ style, children }: BoxProps) {
  return <ShimmerGroup style={[styles.page, style]}>{children}</ShimmerGroup>;
}

/** Blocks side by side. */
export function Row({ style, children }: BoxProps) {
  return <View style={[styles.row, style]}>{children}</View>;
}

/** Blocks at both ends of a line. */
export function Spread({ style, children }: BoxProps) {
  return <View style={[styles.row, styles.spread, style]}>{children}</View>;
}

interface GridProps {
  readonly columns: number;
  readonly count: number;
  readonly aspectRatio: number;
  readonly radius: number;
}

/** A grid of equal cells with gaps of 8. */
export function SkeletonGrid({ columns, count, aspectRatio, radius }: GridProps) {
  return (
    <View style={styles.grid}>
      {repeat(count / columns, () => (
        <Row>
          {repeat(columns, () => (
            <SkeletonBlock radius={radius} style={[styles.share, { aspectRatio }]} />
          ))}
        </Row>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  spread: { justifyContent: "space-between" },
  grid: { gap: 8 },
  share: { flex: 1 },
});
