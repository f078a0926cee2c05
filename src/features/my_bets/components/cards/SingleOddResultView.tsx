/*
 * Puts a status icon beside the status word.
 */
import { StyleSheet, View } from "react-native";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { StatusWord } from "./StatusWord";
import { type BetStatus, statusLook } from "./statusLooks";

/** The status of a bet, with an icon. */
export function SingleOddResultView({ status }: { readonly status: BetStatus }) {
  // Only the icon is taken from the look here. `StatusWord` looks up the same status itself, so
  // word and icon come from one entry.
  const { icon, iconColor } = statusLook(status);
  return (
    <View style={styles.row}>
      <AppIcon name={icon} size={20} color={iconColor} />
      <StatusWord status={status} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
});
