import { createContext, type ReactNode, useContext } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { Sweep } from "../motion/Sweep";

interface Props {
  /** What lies under the blocks: the sweep shows on them and not between them. */
  readonly ground?: ColorRole;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

const IsSwept = createContext(false);

/** Whether a group around this view sweeps it. */
export const useIsSwept = (): boolean => useContext(IsSwept);

/** Blocks that are swept together. A group within a group leaves the sweep to the outer one. */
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
