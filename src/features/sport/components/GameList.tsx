import { FlashList } from "@shopify/flash-list";
import { type ComponentType, useCallback, useMemo } from "react";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import type { GameModel } from "@/core/sport/GameModel";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { useKeptPlace } from "@/ui_kit/lists/useKeptPlace";
import type { HeadMarketFilter } from "../lists/HeadMarketFilter";
import { CompetitionRow } from "./CompetitionRow";
import { DayRow } from "./DayRow";
import { GameCard } from "./GameCard";
import type { GameListRow } from "./gameListRows";
import { useHeldHeader } from "./useHeldHeader";

export interface CardProps {
  readonly game: GameModel;
  readonly headMarketFilter: HeadMarketFilter;
}

interface Props {
  /** Where the player left a list of the same name, this one opens. */
  readonly name?: string;
  readonly rows: readonly GameListRow[];
  readonly headMarketFilter: HeadMarketFilter;
  /** Where games change all the time, a card that reads its game itself: the list stays as it is. */
  readonly Card?: ComponentType<CardProps>;
  /** Folds a competition's games away. */
  readonly onCompetitionTap?: (competitionId: number) => void;
}

/** Games under the names of their groups. The name stays in sight as long as one of its games is. */
export function GameList(props: Props) {
  const { name, rows, headMarketFilter, Card = GameCard, onCompetitionTap } = props;
  const place = useKeptPlace(name, rows, keyOf);
  const holdHeader = useHeldHeader(place.ref, rows);
  const headers = useMemo(
    () => rows.flatMap(({ type }, index) => (type === "game" ? [] : [index])),
    [rows],
  );
  const renderItem = useCallback(
    ({ item }: { readonly item: GameListRow }) => {
      if (item.type === "game") {
        return <Card game={item.game} headMarketFilter={headMarketFilter} />;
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
    [Card, headMarketFilter, onCompetitionTap],
  );
  return (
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
  );
}

const headerMotion = { useNativeDriver };
const keyOf = (row: GameListRow) => row.key;
const typeOf = (row: GameListRow) => row.type;
