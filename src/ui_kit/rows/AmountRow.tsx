import { StyleSheet, View } from "react-native";
import { AppText } from "../text/AppText";
import { InfoMark } from "./InfoMark";

interface Props {
  readonly label: string;
  /** Formatted, with its currency. */
  readonly amount: string;
  /** For the total, the last row. */
  readonly isTotal?: boolean;
  /** An explanation, opened by an icon after the label. */
  readonly info?: string;
  readonly testID?: string;
}

/** A label with an amount. Several of them make up a sum. */
export function AmountRow({ label, amount, isTotal = false, info, testID }: Props) {
  return (
    <View style={styles.line} testID={testID}>
      <View style={styles.label}>
        <AppText weight={isTotal ? 600 : 400} color="textSecondary" style={styles.text}>
          {label}
        </AppText>
        {info !== undefined && <InfoMark about={label} text={info} />}
      </View>
      <AppText size={isTotal ? "headline" : "body"} weight={600} numberOfLines={1}>
        {amount}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 24 },
  label: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
});
