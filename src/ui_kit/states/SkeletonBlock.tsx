/*
 * Draws one coloured rectangle that shimmers with its group or, outside any group, as a group of
 * its own.
 */
import { type DimensionValue, type StyleProp, View, type ViewStyle } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { ShimmerGroup, useIsSwept } from "./ShimmerGroup";

interface Props {
  /** Fills its parent by default. */
  readonly width?: DimensionValue;
  /**
   * If left out, `style` or the parent's layout decides, for example through `flex` or
   * `aspectRatio`.
   */
  readonly height?: DimensionValue;
  readonly radius?: number;
  readonly style?: StyleProp<ViewStyle>;
}

/** A block of a skeleton. */
export function SkeletonBlock({ width, height, radius = 0, style }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const Block = useIsSwept() ? View : ShimmerGroup;
  // `style` comes last, so it can override the values before it.
  return <Block style={[{ width, height, borderRadius: radius, backgroundColor }, style]} />;
}
