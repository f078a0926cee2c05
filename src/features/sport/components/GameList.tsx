import { FlashList, type ListRenderItemInfo } from "@shopify/flash-list";
import { type ReactElement, type ReactNode, useCallback, useMemo } from "react";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { translate } from "@/core/localization/translate";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import type { GameModel } from "@/core/sport/GameModel";
import type { HeadMarketFilter } from "@/core/sport/HeadMarketFilter";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useNotifier } from "@/core/state/useNotifier";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { ListCell } from "@/ui_kit/lists/ListCell";
import { useNotedMoves } from "@/ui_kit/lists/useNotedMoves";
import { useScrollRestoration } from "@/ui_kit/lists/useScrollRestoration";
import { useThrottledNotifier } from "@/ui_kit/lists/useThrottledNotifier";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { CompetitionRow } from "./CompetitionRow";
import { DayRow } from "./DayRow";
import { DeferredGameCard } from "./DeferredGameCard";
import { GameCard } from "./GameCard";
import type { GameListRow } from "./gameListRows";
import { SportRow } from "./SportRow";
import { useStickyHeaderScroll } from "./useStickyHeaderScroll";

/** The source from which the cards read their games, such as a `GameListSubscription`. */
export interface GameSource extends ChangeNotifier {
  find(gameId: number): GameModel | undefined;
}

interface Props {
  readonly games: GameSource;
  readonly rows: readonly GameListRow[];
  /** The market that the player has chosen for the whole list. */
  readonly headMarketFilter?: HeadMarketFilter;
  /** "error" when games and prices are no longer kept current. */
  readonly status: LoadStatus;
  /** True for stale prices: they can't be picked. */
  readonly isLocked: boolean;
  readonly onRetry: () => void;
  /** For lists whose prices load after the games. */
  readonly arePricesLoading?: boolean;
  /** Each card shows its competition, for lists without headers. */
  readonly showsCompetition?: boolean;
  /** The place where the games are shown, for analytics. */
  readonly source: string;
  /** Renders a card other than `GameCard`. */
  readonly renderGame?: (game: GameModel, isLocked: boolean, source: string) => ReactNode;
  /** Key for the scroll position, which is restored when a list of this name opens again. */
  readonly name?: string;
  /** Collapses a competition's games, or opens its page if they can't be collapsed. */
  readonly onCompetitionTap?: (competitionId: number) => void;
  /** Scrolls with the list. Also shown if the list is empty. */
  readonly top?: ReactElement;
}

/** A list of games in groups with sticky headers. */
export function GameList(props: Props) {
  const { games, rows, headMarketFilter, status, onRetry, arePricesLoading = false } = props;
  const { name, isLocked, onCompetitionTap, showsCompetition, source, renderGame, top } = props;
  const paddingBottom = useFabInset();
  const updates = useThrottledNotifier(games);
  const scrollRestoration = useScrollRestoration(name, rows, keyOf);
  const { initialScrollIndex: start = 0 } = scrollRestoration;
  const onStickyHeader = useStickyHeaderScroll(scrollRestoration.ref, rows);
  useNotedMoves(scrollRestoration.ref, rows, keyOf);
  const headers = useMemo(() => findSticky(rows), [rows]);
  const renderItem = useCallback(
    ({ item, index, target }: ListRenderItemInfo<GameListRow>) => {
      if (item.type === "game") {
        return (
          <DeferredGameCard
            index={index - start}
            showsCompetition={showsCompetition}
            isLive={item.isLive && !renderGame}
          >
            <ListedGameCard
              games={games}
              updates={updates}
              gameId={item.gameId}
              headMarketFilter={headMarketFilter}
              isLocked={isLocked}
              arePricesLoading={arePricesLoading}
              showsCompetition={showsCompetition}
              source={source}
              renderGame={renderGame}
            />
          </DeferredGameCard>
        );
      }
      const { first, gamesCount, isOpen } = item;
      if (item.type === "sport") return <SportRow sport={first.sport} />;
      if (item.type === "day") return <DayRow startTs={first.startTs} />;
      return (
        <CompetitionRow
          competitionId={first.competition.id}
          sportId={first.sport.id}
          name={first.competition.name}
          regionName={first.region.name}
          gamesCount={gamesCount}
          isOpen={isOpen}
          onTap={onCompetitionTap}
          isCopy={target === "StickyHeader"}
        />
      );
    },
    [
      start,
      games,
      updates,
      headMarketFilter,
      isLocked,
      arePricesLoading,
      showsCompetition,
      source,
      renderGame,
      onCompetitionTap,
    ],
  );
  return (
    <>
      {status === "error" && <SectionNote text={translate("SPORT.OUTDATED")} onRetry={onRetry} />}
      <FlashList
        {...scrollRestoration}
        contentContainerStyle={{ paddingBottom }}
        ListHeaderComponent={top}
        data={rows}
        keyExtractor={keyOf}
        getItemType={typeOf}
        renderItem={renderItem}
        CellRendererComponent={ListCell}
        stickyHeaderIndices={headers}
        stickyHeaderConfig={headerMotion}
        onChangeStickyIndex={onStickyHeader}
        // Search results use this list, too: with the keyboard open, the first tap must already open a
        // game.
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
      />
    </>
  );
}

interface CardProps
  extends Pick<Props, "games" | "headMarketFilter" | "showsCompetition" | "source" | "renderGame"> {
  readonly updates: ChangeNotifier;
  readonly gameId: number;
  readonly isLocked: boolean;
  readonly arePricesLoading: boolean;
}

/** Re-renders only when its own game changes, without the list around it. */
function ListedGameCard(props: CardProps) {
  const { games, updates, gameId, arePricesLoading, renderGame, ...look } = props;
  const game = useNotifier(updates, () => games.find(gameId));
  if (!game) return null;
  if (renderGame) return renderGame(game, look.isLocked, look.source);
  return (
    <GameCard {...look} game={game} isLoading={arePricesLoading && game.markets.length === 0} />
  );
}

/** With several levels of headers, only the highest is sticky. */
function findSticky(rows: readonly GameListRow[]): number[] {
  const highest = rows[0]?.type === "sport" ? ["sport"] : ["competition", "day"];
  return rows.flatMap(({ type }, index) => (highest.includes(type) ? [index] : []));
}

const headerMotion = { useNativeDriver };
const keyOf = (row: GameListRow) => row.key;
const typeOf = (row: GameListRow) => row.type;
