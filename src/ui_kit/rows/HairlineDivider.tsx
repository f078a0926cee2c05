import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  readonly color?: ColorRole;
}

export function HairlineDivider({ color = "divider" }: Props) {
  return <View style={[styles.line, { backgroundColor: useAppTheme()[color] }]} />;
}

const styles = StyleSheet.create({ line: { height: 1 } });
