import { StyleSheet } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { AppText } from "../text/AppText";

interface Props {
  readonly text: string;
  /** For amounts and other values that players compare. */
  readonly isStrong?: boolean;
  readonly color?: ColorRole;
  readonly testID?: string;
}

/** The value at the end of a row. It takes up half of the row at most. */
export function RowValue({ text, isStrong = false, color, testID }: Props) {
  const usualColor = isStrong ? "textPrimary" : "textSecondary";
  return (
    <AppText
      weight={isStrong ? 600 : 400}
      color={color ?? usualColor}
      numberOfLines={1}
      style={styles.value}
      testID={testID}
    >
      {text}
    </AppText>
  );
}

const styles = StyleSheet.create({ value: { maxWidth: "50%" } });
