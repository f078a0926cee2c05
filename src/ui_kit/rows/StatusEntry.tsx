import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StatusLabel } from "../messages/StatusLabel";
import { AppText } from "../text/AppText";

interface Props {
  readonly status: ComponentProps<typeof StatusLabel>;
  /** The kind of request, or its amount. */
  readonly title: string;
  /** Further details. */
  readonly children: ReactNode;
}

/** An order or a request in a list, with its status on top. */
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
