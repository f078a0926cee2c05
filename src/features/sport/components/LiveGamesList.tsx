/*
 * Builds the live half of the games page: a strip of sport tabs, a bar of list controls beneath
 * it, and a page of games per sport. LiveSportsController, looked up by mode, holds the state that
 * these parts share, including the selected sport, the main market filter and the open
 * competitions. The parts read it through selectors and send taps back to its methods, so the bar
 * and the pages agree without passing props to each other. The popular tab is the exception: its
 * page takes its bets from another controller.
 */
import { useCallback, useMemo } from "react";
import { translate } from "@/core/localization/translate";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import { useController } from "@/core/state/useController";
import { PageContent } from "@/ui_kit/states/PageContent";
import { renderPopularBet } from "../featured/components/renderPopularBet";
import { PrematchPopularBetsController } from "../featured/PrematchPopularBetsController";
import type { SportTabItem } from "../lists/groupGamesBySport";
import { LiveSportsController, popularTab } from "../lists/LiveSportsController";
import type { SportListMode } from "../lists/liveRequests";
import { CompetitionsExpandToggle } from "./CompetitionsExpandToggle";
import { GameList } from "./GameList";
import { GameListHeaderBar } from "./GameListHeaderBar";
import { GameListSkeleton } from "./GameListSkeleton";
import { GameListView } from "./GameListView";
import { groupByCompetition } from "./gameListRows";
import { HeadMarketFilterSelector } from "./HeadMarketFilterSelector";
import { NavigationTabs } from "./NavigationTabs";
import { noGames } from "./noGames";
import { SportTabsSkeleton } from "./SportTabsSkeleton";
import { useFilteredOut } from "./useFilteredOut";
import { useListKind } from "./useListKind";

interface Props {
  readonly mode: SportListMode;
}

/** The live games of all sports, a tab for each. */
export function LiveGamesList({ mode }: Props) {
  // Without a selector the hook gives the controller itself, whose methods the handlers call. The
  // calls below it pick out single values to draw.
  const live = useController(LiveSportsController, mode);
  const status = useController(LiveSportsController, (live) => live.status, mode);
  const sports = useController(LiveSportsController, (live) => live.sports, mode);
  const selected = useController(LiveSportsController, (live) => live.selectedSportId, mode);
  // If this is set, it replaces the usual text for an empty list. The testID is added after either
  // of them, so it stays the same in both cases.
  const filteredOut = useFilteredOut(mode, "live");
  useListKind(mode, "live");
  // The popular tab sits among the sports but has no games of its own in the controller, so its id
  // has to be caught before it is used as a sport id.
  const renderPage = useCallback(
    ({ id }: SportTabItem) =>
      id === popularTab.id ? <PopularBets /> : <LiveSportPage mode={mode} sportId={id} />,
    [mode],
  );
  return (
    <PageContent
      status={status}
      isEmpty={sports.length === 0}
      skeleton={
        <SportTabsSkeleton hasBar>
          <GameListSkeleton isLive />
        </SportTabsSkeleton>
      }
      empty={{ ...(filteredOut ?? noGames()), testID: "Live_EmptyGameList" }}
      errorTitle={translate("SPORT.ERROR")}
      onRetry={() => live.resubscribe()}
    >
      <NavigationTabs
        sports={sports}
        selectedSportId={selected}
        onSelected={live.selectSport}
        onPinTap={live.togglePinnedSport}
        underStrip={selected !== popularTab.id && <LiveHeaderBar mode={mode} />}
        renderPage={renderPage}
      />
    </PageContent>
  );
}

/**
 * Shown for every tab but the popular one. While no sport is selected yet, and for racing sports,
 * it holds just the toggle for the competitions.
 */
function LiveHeaderBar({ mode }: Props) {
  const live = useController(LiveSportsController, mode);
  const selected = useController(LiveSportsController, (live) => live.selectedSportId, mode);
  const filter = useController(LiveSportsController, (live) => live.headMarketFilter, mode);
  const folding = useController(LiveSportsController, (live) => live.openCompetitions, mode);
  // E-sports have only one main market, the winner.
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

/** The most popular bets on upcoming games of all sports. */
const PopularBets = () => (
  <GameListView
    list={useController(PrematchPopularBetsController)}
    name="live_popular"
    source="live_popular_tab"
    empty={noGames(translate("SPORT.PRE_MATCH.HIGHLIGHTS.POPULAR_BETS.EMPTY"))}
    renderGame={renderPopularBet}
  />
);

interface PageProps extends Props {
  readonly sportId: number;
}

/**
 * Used for a sport that has no entry in gamesBySport, so that the grouping still gets a list.
 */
const nothing = [] as const;

function LiveSportPage({ mode, sportId }: PageProps) {
  const live = useController(LiveSportsController, mode);
  const games = useController(LiveSportsController, (live) => live.gamesBySport.get(sportId), mode);
  const filter = useController(LiveSportsController, (live) => live.headMarketFilter, mode);
  const folding = useController(LiveSportsController, (live) => live.openCompetitions, mode);
  // This status belongs to one sport's page, while the one in LiveGamesList covers the list of
  // sports as a whole. They also recover differently: here the player's retry calls retry(), there
  // it calls resubscribe().
  const status = useController(
    LiveSportsController,
    (live) => live.readDetailsStatus(sportId),
    mode,
  );
  const isLocked = useController(LiveSportsController, (live) => live.isStale(sportId), mode);
  // Groups again only if games or folding is a different object than before. A change made inside
  // the same object would leave the old rows on the screen.
  const rows = useMemo(() => groupByCompetition(games ?? nothing, folding), [games, folding]);
  // Prices count as loading in every status but "loaded", so a game can already have its row while
  // its prices are still to come. The name differs by mode and sport: mode "sport" with id 7 gives
  // "live_sport_7".
  return (
    <GameList
      games={live}
      rows={rows}
      name={`live_${mode}_${sportId}`}
      headMarketFilter={filter}
      source="live"
      status={status}
      isLocked={isLocked}
      onRetry={() => live.retry()}
      arePricesLoading={status !== "loaded"}
      onCompetitionTap={live.toggleCompetition}
    />
  );
}
