/*
 * Stands in for a loading payment form with three placeholder fields, each a label above an input.
 */
import { StyleSheet, View } from "react-native";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

export const PaymentFormSkeleton = () => (
  <SkeletonPage style={styles.page}>
    {repeat(3, () => (
      <FieldSkeleton />
    ))}
  </SkeletonPage>
);

export const FieldSkeleton = () => (
  <View style={styles.field}>
    <SkeletonBlock width={90} height={13} radius={3} />
    <SkeletonBlock height={40} radius={5} />
  </View>
);

/**
 * The page's gap of 16 equals the one between the fields of `PaymentForm`.
 */
const styles = StyleSheet.create({ page: { gap: 16 }, field: { gap: 4 } });
