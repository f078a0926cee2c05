/*
 * Draws one line with a label, a muted note after it and a bold value, the label taking the spare
 * width so that the value sits at the end.
 */
import { StyleSheet, View } from "react-native";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

interface Props {
  readonly label: string;
  /** Follows the label, quieter. */
  readonly note: string;
  readonly value: string;
}

/** What stakes bring in some time, and at which rate. */
export function StakeInfoRow({ label, note, value }: Props) {
  // Applied to the note and the value but not to the label, which is plain wording.
  const leftToRight = useLeftToRight();
  return (
    <View style={styles.row}>
      <AppText style={styles.label}>
        {label} <AppText color="textSecondary">{leftToRight(note)}</AppText>
      </AppText>
      <AppText weight={600}>{leftToRight(value)}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  label: { flex: 1 },
});
