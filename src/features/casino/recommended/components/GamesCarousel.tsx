import { type ComponentProps, useCallback } from "react";
import { useWindowDimensions } from "react-native";
import type { CasinoGame } from "@/core/content/CasinoGame";
import { CustomCarouselSlider } from "@/ui_kit/carousel/CustomCarouselSlider";
import { useIsNarrowScreen } from "@/ui_kit/frames/useIsNarrowScreen";
import { CasinoGameTile } from "../../components/CasinoGameTile";
import { previewColumns, tileHeight } from "../../components/gridMeasures";
import type { ChosenGames } from "../ChosenGames";
import { useChosenGames } from "./useChosenGames";

interface Props
  extends Pick<
    ComponentProps<typeof CustomCarouselSlider>,
    "title" | "icon" | "onViewAll" | "testIDs"
  > {
  readonly list: ChosenGames;
  /** Names the list, for the statistics. */
  readonly place: string;
  /** As small as the lobby's other rows. */
  readonly isSmall: boolean;
  /** The same function each time. */
  readonly onTap: (game: CasinoGame) => void;
}

const gap = 8;

/** Casino games that pass by themselves. Without any it takes no space. */
export function GamesCarousel({ list, place, isSmall, onTap, ...title }: Props) {
  const { games, status } = useChosenGames(list);
  const { width } = useWindowDimensions();
  const isNarrow = useIsNarrowScreen();
  const columns = isNarrow && !isSmall ? 2 : previewColumns;
  return (
    <CustomCarouselSlider
      {...title}
      status={status}
      items={games}
      keyOf={({ id }) => id}
      renderItem={useCallback(
        (game: CasinoGame) => <CasinoGameTile {...{ game, place, isSmall, onTap }} />,
        [place, isSmall, onTap],
      )}
      height={tileHeight(width, columns)}
      // The next one peeks.
      cardWidth={(width - gap * (columns + 2)) / columns}
      onRetry={list.loadMore}
    />
  );
}
