import { StyleSheet, View } from "react-native";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

export function PaymentFormSkeleton() {
  return (
    <SkeletonPage style={styles.page}>
      {repeat(3, () => (
        <View style={styles.field}>
          <SkeletonBlock width={90} height={13} radius={3} />
          <SkeletonBlock height={40} radius={5} />
        </View>
      ))}
    </SkeletonPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 16 }, field: { gap: 4 } });
