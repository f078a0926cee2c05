/*
 * Draws a horizontal line, one point high, in a colour of the current theme.
 */
import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props {
  /**
   * A role that is looked up in the theme, not a colour value.
   */
  readonly color?: ColorRole;
  readonly testID?: string;
}

export function HairlineDivider({ color = "divider", testID }: Props) {
  return <View testID={testID} style={[styles.line, { backgroundColor: useAppTheme()[color] }]} />;
}

const styles = StyleSheet.create({ line: { height: 1 } });
