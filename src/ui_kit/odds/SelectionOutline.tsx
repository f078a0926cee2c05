/*
 * Covers its parent with a tinted, bordered layer, or with RunningOutline while loading. Neither
 * takes touches, so taps reach the button.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { RunningOutline } from "./RunningOutline";

interface Props {
  readonly isLoading: boolean;
  readonly radius: number;
}

/**
 * Shared by both outlines, so that the border keeps its width when loading ends.
 */
const thickness = 2;

/** The outline of a selected price. It's animated until the outcome is in the betslip. */
export function SelectionOutline({ isLoading, radius }: Props) {
  const colors = useAppTheme();
  if (isLoading) return <RunningOutline radius={radius} thickness={thickness} />;
  const { positiveProgress: borderColor, positiveTintFill: backgroundColor } = colors;
  return <View style={[styles.ground, { borderRadius: radius, borderColor, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderWidth: thickness, pointerEvents: "none" },
});
