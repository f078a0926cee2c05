/*
 * Draws eight grey rows in the shape of the method list while it loads. Their height, logo space
 * and bottom border follow PaymentMethodRow, so little moves when the methods replace them.
 */
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

export function PaymentMethodsSkeleton() {
  const { divider: borderColor } = useAppTheme();
  return (
    <SkeletonPage style={styles.page}>
      {repeat(8, () => (
        <View style={[styles.row, { borderColor }]}>
          <SkeletonBlock width={64} height={40} radius={5} />
          <View style={styles.texts}>
            <SkeletonBlock width={160} height={14} radius={3} />
            <SkeletonBlock width={90} height={13} radius={3} />
          </View>
        </View>
      ))}
    </SkeletonPage>
  );
}

/**
 * The rows touch, as their borders divide them. If the minimum height of PaymentMethodRow changes,
 * the 64 here has to follow.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    height: 64,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
  },
  texts: { gap: 6 },
});
