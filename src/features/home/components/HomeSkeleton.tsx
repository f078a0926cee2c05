import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { InTurn } from "@/ui_kit/lists/InTurn";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";

/** Half a screen: what all of it takes would be felt. */
const someGames = repeat(3, () => <GameRowSkeleton />);

/** Lies over the page until its first content is there. */
export function HomeSkeleton() {
  const { pageBackground: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <SkeletonPage>
        <BannerSkeleton />
        {someGames}
        <InTurn isInSight>{someGames}</InTurn>
      </SkeletonPage>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, paddingTop: 8 },
});
