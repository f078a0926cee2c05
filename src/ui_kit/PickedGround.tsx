/*
 * Draws nothing, a running outline or a still, tinted frame, depending on the selection.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { OddsSelection } from "./OddsButtonProps";
import { RunningOutline } from "./RunningOutline";

interface Props {
  readonly selection: OddsSelection;
  readonly radius: number;
}

/**
 * Shared by both outlines, so the line keeps its width when loading turns into selected.
 */
const thickness = 2;

/** What lies under a price that was picked: an outline that runs until the betslip has it. */
export function PickedGround({ selection, radius }: Props) {
  const colors = useAppTheme();
  if (selection === "unselected") return null;
  if (selection === "loading") return <RunningOutline radius={radius} thickness={thickness} />;
  const { positiveProgress: borderColor, positiveTintFill: backgroundColor } = colors;
  return <View style={[styles.ground, { borderRadius: radius, borderColor, backgroundColor }]} />;
}

/**
 * Covers the whole parent but lets touches through, so the tap area around it still gets them.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderWidth: thickness, pointerEvents: "none" },
});
