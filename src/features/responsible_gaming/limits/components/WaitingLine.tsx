/*
 * Draws a clock beside a line of text that the caller has already translated.
 */
import { StyleSheet, View } from "react-native";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly text: string;
  /**
   * Set on the whole row, icon included.
   */
  readonly testID?: string;
}

/** A line below a field, about a change that isn't in force yet. */
export const WaitingLine = ({ text, testID }: Props) => (
  <View testID={testID} style={styles.row}>
    <AppIcon name="clock" size={16} color="iconSecondary" />
    <AppText size="small" weight={600} style={styles.text}>
      {text}
    </AppText>
  </View>
);

/**
 * Without `flexShrink`, a long text would run past the edge of the row instead of wrapping.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, paddingTop: 6, paddingHorizontal: 8 },
  text: { flexShrink: 1 },
});
