import { createContext, type ReactNode, useContext } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { Sweep } from "../motion/Sweep";

interface Props {
  /** The colour behind the blocks. The highlight fades into it, so it's only visible on them. */
  readonly ground?: ColorRole;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

const IsSwept = createContext(false);

/** Whether the view is inside a `ShimmerGroup`, and needs no highlight of its own. */
export const useIsSwept = (): boolean => useContext(IsSwept);

/** Skeleton blocks that share one moving highlight. In nested groups, only the outer one has it. */
export function ShimmerGroup({ ground = "pageBackground", style, children }: Props) {
  const colors = useAppTheme();
  const isReduced = useReducedMotion();
  if (useIsSwept()) return <View style={style}>{children}</View>;
  return (
    <View aria-hidden style={[styles.group, style]}>
      <IsSwept value={true}>{children}</IsSwept>
      {!isReduced && <Sweep color={colors[ground]} />}
    </View>
  );
}

const styles = StyleSheet.create({ group: { overflow: "hidden" } });
