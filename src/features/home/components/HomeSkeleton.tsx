import { StyleSheet, View } from "react-native";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";

/** Under the page until its first section is there. */
export const HomeSkeleton = () => (
  <SkeletonPage style={styles.page}>
    <View style={styles.banner}>
      <SkeletonBlock height="100%" radius={5} />
    </View>
    {repeat(4, () => (
      <GameRowSkeleton />
    ))}
  </SkeletonPage>
);

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: -1, paddingTop: 8 },
  banner: { width: "100%", aspectRatio: 40 / 19, paddingHorizontal: 8 },
});
