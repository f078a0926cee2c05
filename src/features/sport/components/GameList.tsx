import { FlashList } from "@shopify/flash-list";
import { useCallback, useMemo } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { translate } from "@/core/localization/translate";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import type { GameModel } from "@/core/sport/GameModel";
import type { HeadMarketFilter } from "@/core/sport/HeadMarketFilter";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useNotifier } from "@/core/state/useNotifier";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { useKeptPlace } from "@/ui_kit/lists/useKeptPlace";
import { usePace } from "@/ui_kit/lists/usePace";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { CompetitionRow } from "./CompetitionRow";
import { DayRow } from "./DayRow";
import { GameCard } from "./GameCard";
import type { GameListRow } from "./gameListRows";
import { useHeldHeader } from "./useHeldHeader";

/** Where the cards read their games: any `GameListSubscription`, for one. */
export interface GameSource extends ChangeNotifier {
  find(gameId: number): GameModel | undefined;
}

interface Props {
  readonly games: GameSource;
  readonly rows: readonly GameListRow[];
  readonly headMarketFilter: HeadMarketFilter;
  /** "error" when games and prices are no longer kept current. */
  readonly status: LoadStatus;
  readonly onRetry: () => void;
  /** Prices come later than the games themselves. */
  readonly arePricesLoading?: boolean;
  /** Where the player left a list of the same name, this one opens. */
  readonly name?: string;
  /** Folds a competition's games away. */
  readonly onCompetitionTap?: (competitionId: number) => void;
}

/** Games under the names of their groups. The name stays in sight as long as one of its games is. */
export function GameList(props: Props) {
  const { games, rows, headMarketFilter, status, onRetry, arePricesLoading = false } = props;
  const { name, onCompetitionTap } = props;
  const news = usePace(games);
  const isLocked = status === "error";
  const place = useKeptPlace(name, rows, keyOf);
  const holdHeader = useHeldHeader(place.ref, rows);
  const headers = useMemo(
    () => rows.flatMap(({ type }, index) => (type === "game" ? [] : [index])),
    [rows],
  );
  const renderItem = useCallback(
    ({ item }: { readonly item: GameListRow }) => {
      if (item.type === "game") {
        return (
          <ListedGameCard
            games={games}
            news={news}
            gameId={item.gameId}
            headMarketFilter={headMarketFilter}
            isLocked={isLocked}
            arePricesLoading={arePricesLoading}
          />
        );
      }
      const { first, gamesCount, isOpen } = item;
      if (item.type === "day") return <DayRow startTs={first.startTs} />;
      return (
        <CompetitionRow
          competitionId={first.competition.id}
          sportId={first.sport.id}
          name={first.competition.name}
          regionName={first.region.name}
          gamesCount={gamesCount}
          isOpen={onCompetitionTap && isOpen}
          onTap={onCompetitionTap}
        />
      );
    },
    [games, news, headMarketFilter, isLocked, arePricesLoading, onCompetitionTap],
  );
  return (
    <>
      {isLocked && <SectionNote text={translate("SPORT.OUTDATED")} onRetry={onRetry} />}
      <FlashList
        {...place}
        data={rows}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={renderItem}
        CellRendererComponent={ListCell}
        stickyHeaderIndices={headers}
        stickyHeaderConfig={headerMotion}
        onChangeStickyIndex={holdHeader}
      />
    </>
  );
}

interface CardProps {
  readonly games: GameSource;
  readonly news: ChangeNotifier;
  readonly gameId: number;
  readonly headMarketFilter: HeadMarketFilter;
  readonly isLocked: boolean;
  readonly arePricesLoading: boolean;
}

/** Redraws when its own game changes. The list around it stays as it is. */
function ListedGameCard({ games, news, gameId, arePricesLoading, ...look }: CardProps) {
  const game = useNotifier(news, () => games.find(gameId));
  if (!game) return null;
  return (
    <GameCard {...look} game={game} isLoading={arePricesLoading && game.markets.length === 0} />
  );
}

const headerMotion = { useNativeDriver };
const keyOf = (row: GameListRow) => row.key;
const typeOf = (row: GameListRow) => row.type;
