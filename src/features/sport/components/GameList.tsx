import { FlashList } from "@shopify/flash-list";
import { useCallback, useMemo } from "react";
import type { HeadMarketFilter } from "../lists/HeadMarketFilter";
import { CompetitionRow } from "./CompetitionRow";
import { DayRow } from "./DayRow";
import { GameCard } from "./GameCard";
import type { GameListRow } from "./gameListRows";
import { useHeldHeader } from "./useHeldHeader";
import { useKeptPlace } from "./useKeptPlace";

interface Props {
  /** Where the player left a list of the same name, this one opens. */
  readonly name?: string;
  readonly rows: readonly GameListRow[];
  readonly headMarketFilter: HeadMarketFilter;
  /** Prices that aren't there yet are on their way. */
  readonly arePricesLoading?: boolean;
  /** Folds a competition's games away. */
  readonly onCompetitionTap?: (competitionId: number) => void;
}

/** Games under the names of their groups. The name stays in sight as long as one of its games is. */
export function GameList(props: Props) {
  const { name, rows, headMarketFilter, arePricesLoading = false, onCompetitionTap } = props;
  const place = useKeptPlace(name, rows, keyOf);
  const holdHeader = useHeldHeader(place.ref, rows);
  const headers = useMemo(
    () => rows.flatMap(({ type }, index) => (type === "game" ? [] : [index])),
    [rows],
  );
  const renderItem = useCallback(
    ({ item }: { readonly item: GameListRow }) => {
      if (item.type === "game") {
        const { game } = item;
        const isLoading = arePricesLoading && game.markets.length === 0;
        return <GameCard game={game} headMarketFilter={headMarketFilter} isLoading={isLoading} />;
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
    [headMarketFilter, arePricesLoading, onCompetitionTap],
  );
  return (
    <FlashList
      {...place}
      data={rows}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={renderItem}
      stickyHeaderIndices={headers}
      onChangeStickyIndex={holdHeader}
    />
  );
}

const keyOf = (row: GameListRow) => row.key;
const typeOf = (row: GameListRow) => row.type;
