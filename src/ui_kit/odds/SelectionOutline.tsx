import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { RunningOutline } from "./RunningOutline";

interface Props {
  readonly isLoading: boolean;
  readonly radius: number;
}

const thickness = 2;

/** What lies under a price that was picked: an outline that runs until the betslip has it. */
export function SelectionOutline({ isLoading, radius }: Props) {
  const colors = useAppTheme();
  if (isLoading) return <RunningOutline radius={radius} thickness={thickness} />;
  const { positiveProgress: borderColor, positiveTintFill: backgroundColor } = colors;
  return <View style={[styles.ground, { borderRadius: radius, borderColor, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderWidth: thickness, pointerEvents: "none" },
});
