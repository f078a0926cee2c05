/*
 * Splits the games of one subscription into a tab for each sport. Status, games and market filter
 * are read from that subscription, and both retries and the choice in the bar go back to it. A
 * page is given only its sport's id: it picks its games out of the shared list through the
 * grouping function that it hands to `GameListView`.
 */
import { type ComponentProps, useCallback, useMemo, useState } from "react";
import { translate } from "@/core/localization/translate";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { PageContent } from "@/ui_kit/states/PageContent";
import { groupGamesBySport, type SportTabItem } from "../lists/groupGamesBySport";
import { GameListHeaderBar } from "./GameListHeaderBar";
import { GameListSkeleton } from "./GameListSkeleton";
import { GameListView } from "./GameListView";
import { groupByCompetition, listGames } from "./gameListRows";
import { HeadMarketFilterSelector } from "./HeadMarketFilterSelector";
import { NavigationTabs } from "./NavigationTabs";
import { noGames } from "./noGames";
import { SportTabsSkeleton } from "./SportTabsSkeleton";

type Look = Pick<
  ComponentProps<typeof GameListView>,
  "namesCompetitions" | "source" | "renderGame"
>;

interface Props extends Look {
  readonly list: GameListSubscription;
  readonly empty?: ComponentProps<typeof PageContent>["empty"];
  readonly errorTitle?: string;
  /**
   * Shows a bar in which players choose the market on the cards. Useless if a list has only one market.
   */
  readonly hasBar?: boolean;
}

/** A list of games with a tab for each sport, and its loading, error and empty state. */
export function GamesBySport(props: Props) {
  const { list, namesCompetitions, source, renderGame, empty = noGames() } = props;
  // Cards of another kind don't depend on the chosen market.
  const { errorTitle = translate("SPORT.ERROR"), hasBar = !renderGame } = props;
  // Each value is read on its own, so `games` can serve as the key for the grouping below.
  const status = useNotifier(list, ({ status }) => status);
  const games = useNotifier(list, ({ games }) => games);
  const filter = useNotifier(list, ({ headMarketFilter }) => headMarketFilter);
  const sports = useMemo(() => groupGamesBySport(games), [games]);
  const [selected, setSelected] = useState<number>();
  // Falls back to the first sport at the start, or when the selected one has lost its last game.
  // With 4 selected, sports 1 and 4 keep 4 shown; if 4 goes, 1 is shown. Without games, it's
  // undefined.
  const shown = sports.find(({ id }) => id === selected) ?? sports[0];
  // Selected by id: another sport may be inserted before it, under the player's finger.
  if (shown && shown.id !== selected) setSelected(shown.id);
  // Stays the same function while the games change, since pages read these from `list` themselves.
  // Anything else that a page uses must be among the dependencies, or it would go stale.
  const renderPage = useCallback(
    (sport: SportTabItem) => (
      <SportGames {...{ list, namesCompetitions, source, renderGame, hasBar }} sportId={sport.id} />
    ),
    [list, namesCompetitions, source, renderGame, hasBar],
  );
  return (
    <PageContent
      status={status}
      isEmpty={games.length === 0}
      skeleton={
        <SportTabsSkeleton hasBar={hasBar}>
          <GameListSkeleton />
        </SportTabsSkeleton>
      }
      empty={empty}
      errorTitle={errorTitle}
      onRetry={() => list.refresh()}
    >
      <NavigationTabs
        sports={sports}
        selectedSportId={shown?.id}
        onSelected={setSelected}
        renderPage={renderPage}
        underStrip={
          hasBar &&
          shown &&
          !isRacingSport(shown.id) && (
            <GameListHeaderBar>
              <HeadMarketFilterSelector filter={filter} onChanged={list.setHeadMarketFilter} />
            </GameListHeaderBar>
          )
        }
      />
    </PageContent>
  );
}

/**
 * `hasBar` is required in effect: its default is set in `GamesBySport`, and here undefined would
 * count as false.
 */
interface SportProps extends Look, Pick<Props, "list" | "hasBar"> {
  readonly sportId: number;
}

function SportGames({ list, sportId, hasBar, ...look }: SportProps) {
  const { namesCompetitions } = look;
  // `GameListView` regroups whenever `toRows` is a new function, so without the callback each
  // render would build all rows again.
  const toRows = useCallback(
    (games: readonly ListedGame[]) => {
      // The list holds the games of all sports. Filtering comes before grouping, so that headers
      // and their counts cover this sport alone.
      const listed = games.filter(({ sport }) => sport.id === sportId);
      return namesCompetitions ? listGames(listed) : groupByCompetition(listed);
    },
    [sportId, namesCompetitions],
  );
  // Without the bar, the cards aren't given the chosen market either. `namesCompetitions` is still
  // within `look`, so cards and grouping follow the same setting.
  return <GameListView {...look} {...{ list, toRows }} hasMarketChoice={hasBar} />;
}
