import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

interface Props {
  /** Whether there is a bar between the tabs and the list. */
  readonly hasBar?: boolean;
  /** The skeleton of the list. */
  readonly children: ReactNode;
}

/** Shown while the sports are loading, with the same layout, so that nothing moves afterwards. */
export const SportTabsSkeleton = ({ hasBar = false, children }: Props) => (
  <View style={styles.page}>
    <ShimmerGroup style={[styles.strip, hasBar && styles.withBar]}>
      {repeat(4, () => (
        <View style={styles.tab}>
          <SkeletonBlock width={24} height={24} radius={12} />
          <SkeletonBlock width={56} height={12} radius={4} />
        </View>
      ))}
    </ShimmerGroup>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  strip: { height: 72, flexDirection: "row" },
  withBar: { marginBottom: 40 },
  tab: { width: 96, alignItems: "center", gap: 10, paddingTop: 14 },
});
