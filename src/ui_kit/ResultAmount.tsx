/*
 * Shows a small caption above a large amount; since its props exclude an absent amount, the caller
 * has to check for one before rendering it.
 */
import { StyleSheet, View } from "react-native";
import type { AlertResult } from "@/core/feedback/showAlert";
import { AppText } from "./AppText";

/** The sum that it was about, and what that is. */
export const ResultAmount = ({ caption, text }: NonNullable<AlertResult["amount"]>) => (
  <View style={styles.block}>
    <AppText size="small" color="textSecondary">
      {caption}
    </AppText>
    <AppText size="display" weight={700}>
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({ block: { alignItems: "center", marginTop: 8 } });
