import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BannerSkeleton } from "@/ui_kit/carousel/BannerCarousel";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";

/** Lies over the page until its first content is there. */
export function HomeSkeleton() {
  const { pageBackground: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <SkeletonPage>
        <BannerSkeleton />
        {repeat(6, () => (
          <GameRowSkeleton />
        ))}
      </SkeletonPage>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, paddingTop: 8 },
});
