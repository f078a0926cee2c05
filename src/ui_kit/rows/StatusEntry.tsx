import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StatusLabel } from "../messages/StatusLabel";
import { AppText } from "../text/AppText";

interface Props {
  readonly status: ComponentProps<typeof StatusLabel>;
  /** What it is, or how much. */
  readonly title: string;
  /** The rest that there is to know. */
  readonly children: ReactNode;
}

/** An entry of a list of orders or requests: first of all, how far it has come. */
export function StatusEntry({ status, title, children }: Props) {
  const { divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.entry, { borderColor }]}>
      <View style={styles.head}>
        <StatusLabel {...status} />
        <AppText weight={600}>{title}</AppText>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  head: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 16,
    minHeight: 24,
  },
});
