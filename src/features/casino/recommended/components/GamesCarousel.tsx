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
  /** The list's name in analytics. */
  readonly place: string;
  /** Makes the cards as small as those in the lobby's other rows. */
  readonly isSmall: boolean;
  /** Must be memoised: the tiles are. */
  readonly onTap: (game: CasinoGame) => void;
}

const gap = 8;

/** A carousel of casino games that moves by itself. Without any it takes no space. */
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
      // Leaves the edge of the next card visible.
      cardWidth={(width - gap * (columns + 2)) / columns}
      onRetry={list.loadMore}
    />
  );
}
