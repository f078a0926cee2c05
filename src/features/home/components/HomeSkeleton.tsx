import { StyleSheet, View } from "react-native";
import { BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";

/** Half a screen: what all of it takes would be felt. */
const someGames = repeat(3, () => <GameRowSkeleton />);

/** Holds the place of banners, and of whatever comes below them. */
export const HomeSkeleton = () => (
  <SkeletonPage style={styles.page}>
    <View style={styles.banner}>
      <BannerSkeleton />
    </View>
    {someGames}
    <DeferredMount isUrgent>{someGames}</DeferredMount>
  </SkeletonPage>
);

const styles = StyleSheet.create({
  page: { gap: 0, paddingTop: 8 },
  // So the first row lies whole under the covers of stories.
  banner: { marginBottom: -4 },
});
