/*
 * Shows banners in a carousel and gives one shared BannerGames the ids of their games. The page
 * controller starts that subscription, an effect hands it the ids whenever the banners change, and
 * each TopBanner looks up its own game in it.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { usePageController } from "@/core/state/usePageController";
import { BannerCarousel } from "@/ui_kit/carousel/BannerCarousel";
import { BannerGames } from "../BannerGames";
import { TopBanner } from "./TopBanner";

interface Props {
  readonly banners: readonly CmsBanner[];
  readonly placement: BannerPlacement;
  /** The placement's name in analytics. */
  readonly place?: string;
  /** Without autoplay. */
  readonly isStill?: boolean;
}

/** A carousel of banners, some with the odds of a game. Renders nothing without banners. */
export function CmsBannerCarousel({ banners, placement, place = placement, isStill }: Props) {
  const games = usePageController(BannerGames, (games) => games.start());
  useEffect(() => {
    // A `matchId` of 0 means that the banner has no game: 5, 0 and 7 give [5, 7].
    games.setGames(banners.flatMap(({ matchId }) => (matchId === 0 ? [] : [matchId])));
  }, [games, banners]);
  // This return has to stay below the hooks, which must run on each render, also without banners.
  if (banners.length === 0) return null;
  return (
    <View style={styles.section}>
      <BannerCarousel
        items={banners}
        isStill={isStill}
        keyOf={({ id }) => id}
        renderItem={(banner) => (
          <TopBanner {...{ banner, games, placement, place }} index={banners.indexOf(banner)} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
