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
  /** The games to show; by default the whole list. */
  readonly games?: readonly ListedGame[];
  /** The place where the games are shown, for analytics. */
  readonly source: string;
  /** Renders a card other than `GameCard`, with this `height`. */
  readonly renderGame?: (game: GameModel, isLocked: boolean) => ReactNode;
  readonly height?: number;
}

/** The height of a game card with its competition. */
const usualHeight = 144;

/** A carousel of games. Renders nothing if there are none. */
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

/** Re-renders only when its own game changes, without the carousel around it. */
function FeaturedGame({ list, gameId, render }: GameProps) {
  const game = useNotifier(list, () => list.find(gameId));
  const isLocked = useNotifier(list, ({ isStale }) => isStale);
  return game && render(game, isLocked);
}
