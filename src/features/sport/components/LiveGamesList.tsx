import { useCallback, useMemo } from "react";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useController } from "@/core/state/useController";
import type { SportTabItem } from "../lists/groupGamesBySport";
import { LiveSportsController } from "../lists/LiveSportsController";
import type { SportListMode } from "../lists/liveRequests";
import { CompetitionsExpandToggle } from "./CompetitionsExpandToggle";
import { EmptyGamesList } from "./EmptyGamesList";
import { GameCard } from "./GameCard";
import { type CardProps, GameList } from "./GameList";
import { GameListError } from "./GameListError";
import { GameListHeaderBar } from "./GameListHeaderBar";
import { GameListSkeleton } from "./GameListSkeleton";
import { groupByCompetition } from "./gameListRows";
import { HeadMarketFilterSelector } from "./HeadMarketFilterSelector";
import { NavigationTabs } from "./NavigationTabs";
import { SportTabsSkeleton } from "./SportTabsSkeleton";
import { useListKind } from "./useListKind";

interface Props {
  readonly mode: SportListMode;
}

/** The live games of all sports, a tab for each. */
export function LiveGamesList({ mode }: Props) {
  const live = useController(LiveSportsController, mode);
  const status = useController(LiveSportsController, (live) => live.status, mode);
  const sports = useController(LiveSportsController, (live) => live.sports, mode);
  const selected = useController(LiveSportsController, (live) => live.selectedSportId, mode);
  useListKind("live");
  const renderPage = useCallback(
    (sport: SportTabItem) => <LiveSportPage mode={mode} sportId={sport.id} />,
    [mode],
  );
  if (status === "error") return <GameListError onRetry={() => live.resubscribe()} />;
  if (status === "gameNotFound") return <EmptyGamesList testID="Live_EmptyGameList" />;
  if (sports.length === 0) {
    return (
      <SportTabsSkeleton hasBar>
        <GameListSkeleton />
      </SportTabsSkeleton>
    );
  }
  return (
    <NavigationTabs
      sports={sports}
      selectedSportId={selected}
      onSelected={live.selectSport}
      onPinTap={live.togglePinnedSport}
      underStrip={<LiveHeaderBar mode={mode} />}
      renderPage={renderPage}
    />
  );
}

function LiveHeaderBar({ mode }: Props) {
  const live = useController(LiveSportsController, mode);
  const selected = useController(LiveSportsController, (live) => live.selectedSportId, mode);
  const filter = useController(LiveSportsController, (live) => live.headMarketFilter, mode);
  const folding = useController(LiveSportsController, (live) => live.openCompetitions, mode);
  // Of e-sports there is no other than the winner.
  const hasMainMarkets = mode === "sport" && selected !== undefined && !isRacingSport(selected);
  return (
    <GameListHeaderBar>
      {hasMainMarkets && (
        <HeadMarketFilterSelector
          filter={filter}
          onChanged={(filter) => live.setHeadMarketFilter(filter)}
        />
      )}
      <CompetitionsExpandToggle
        isOpen={folding.isAllOpen}
        onTap={() => live.toggleAllCompetitions()}
      />
    </GameListHeaderBar>
  );
}

interface PageProps extends Props {
  readonly sportId: number;
}

const noGames = [] as const;

function LiveSportPage({ mode, sportId }: PageProps) {
  const live = useController(LiveSportsController, mode);
  const games = useController(LiveSportsController, (live) => live.gamesBySport.get(sportId), mode);
  const filter = useController(LiveSportsController, (live) => live.headMarketFilter, mode);
  const folding = useController(LiveSportsController, (live) => live.openCompetitions, mode);
  const status = useController(
    LiveSportsController,
    (live) => live.readMarketsStatus(sportId),
    mode,
  );
  const rows = useMemo(() => groupByCompetition(games ?? noGames, folding), [games, folding]);
  if (status === "error") return <GameListError onRetry={() => live.retryMarkets()} />;
  return (
    <GameList
      name={`live_${mode}_${sportId}`}
      rows={rows}
      headMarketFilter={filter}
      Card={mode === "sport" ? LiveSportCard : LiveEsportCard}
      onCompetitionTap={live.toggleCompetition}
    />
  );
}

const LiveSportCard = (props: CardProps) => <LiveCard mode="sport" {...props} />;
const LiveEsportCard = (props: CardProps) => <LiveCard mode="eSport" {...props} />;

/** Redraws when its own game changes. */
function LiveCard({ mode, game, headMarketFilter }: Props & CardProps) {
  const current = useController(LiveSportsController, (live) => live.readGame(game), mode);
  const isLoading = useController(
    LiveSportsController,
    (live) => live.readMarketsStatus(game.fields.sport.id) === "loading",
    mode,
  );
  const isWaiting = isLoading && current.markets.length === 0;
  return <GameCard game={current} headMarketFilter={headMarketFilter} isLoading={isWaiting} />;
}
