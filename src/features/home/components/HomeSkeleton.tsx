import { StyleSheet, View } from "react-native";
import { BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";

/** Half a screen: a whole one would take noticeably long to render. */
const someGames = repeat(3, () => <GameRowSkeleton />);

/** The skeleton of the home page: a banner, with games below it. */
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
  // Moves the first row of games up, so that the row of stories covers it completely once it has loaded.
  banner: { marginBottom: -4 },
});
