/*
 * Shows a warning icon beside a text that screen readers announce politely, without interrupting
 * what they are saying.
 */
import { StyleSheet, View } from "react-native";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

/** A warning that players should read before they place the bet. */
export const WarningLine = ({ text }: { readonly text: string }) => (
  <View aria-live="polite" style={styles.line}>
    <View style={styles.icon}>
      <AppIcon name="warning" size={16} color="warning" />
    </View>
    <AppText size="small" color="textSecondary" style={styles.text}>
      {text}
    </AppText>
  </View>
);

/**
 * The 16-wide icon is centred in a column of 20, and `flex: 1` makes long texts wrap beside it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  icon: { width: 20, alignItems: "center" },
  text: { flex: 1 },
});
