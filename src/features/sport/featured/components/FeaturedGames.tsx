import type { ComponentProps, ReactNode } from "react";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import type { GameModel } from "@/core/sport/GameModel";
import { useNotifier } from "@/core/state/useNotifier";
import { CarouselCard } from "@/ui_kit/carousel/CarouselCard";
import { CustomCarouselSlider } from "@/ui_kit/carousel/CustomCarouselSlider";
import { GameCard } from "../../components/GameCard";

type Title = Pick<
  ComponentProps<typeof CustomCarouselSlider>,
  "title" | "icon" | "iconColor" | "badge" | "onViewAll" | "testIDs"
>;

interface Props extends Title {
  readonly list: GameListSubscription;
  /** Those to show, where that isn't the whole list. */
  readonly games?: readonly ListedGame[];
  /** Where the games are shown, for the statistics. */
  readonly source: string;
  /** Another card than that of the lists, and how high it is. */
  readonly renderGame?: (game: GameModel, isLocked: boolean) => ReactNode;
  readonly height?: number;
}

/** As high as a game card that names its competition. */
const usualHeight = 144;

/** A section of games side by side. Without any it takes no space. */
export function FeaturedGames(props: Props) {
  const { list, source, renderGame, height = usualHeight, ...title } = props;
  const listed = useNotifier(list, ({ games }) => games);
  const status = useNotifier(list, ({ status }) => status);
  const { games = listed } = props;
  const render =
    renderGame ??
    ((game: GameModel, isLocked: boolean) => (
      <GameCard {...{ game, isLocked, source }} showsCompetition isFramed />
    ));
  return (
    <CustomCarouselSlider
      {...title}
      {...{ status, height }}
      items={games}
      keyOf={({ id }) => id}
      renderItem={({ id }) => (
        <CarouselCard>
          <FeaturedGame list={list} gameId={id} render={render} />
        </CarouselCard>
      )}
      onRetry={() => list.refresh()}
    />
  );
}

interface GameProps {
  readonly list: GameListSubscription;
  readonly gameId: number;
  readonly render: (game: GameModel, isLocked: boolean) => ReactNode;
}

/** Redraws when its own game changes. The carousel around it stays as it is. */
function FeaturedGame({ list, gameId, render }: GameProps) {
  const game = useNotifier(list, () => list.find(gameId));
  const isLocked = useNotifier(list, ({ isStale }) => isStale);
  return game && render(game, isLocked);
}
