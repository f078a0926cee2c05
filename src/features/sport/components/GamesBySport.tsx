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
import { groupByCompetition } from "./gameListRows";
import { HeadMarketFilterSelector } from "./HeadMarketFilterSelector";
import { NavigationTabs } from "./NavigationTabs";
import { noGames } from "./noGames";
import { SportTabsSkeleton } from "./SportTabsSkeleton";

interface Props {
  readonly list: GameListSubscription;
  /** What stands there without games. */
  readonly empty?: ComponentProps<typeof PageContent>["empty"];
}

/** The games of a list with a tab for each sport, or what stands in their place. */
export function GamesBySport({ list, empty = noGames() }: Props) {
  const status = useNotifier(list, ({ status }) => status);
  const games = useNotifier(list, ({ games }) => games);
  const filter = useNotifier(list, ({ headMarketFilter }) => headMarketFilter);
  const sports = useMemo(() => groupGamesBySport(games), [games]);
  const [selected, setSelected] = useState<number>();
  const shown = sports.find(({ id }) => id === selected) ?? sports[0];
  const renderPage = useCallback(
    (sport: SportTabItem) => <SportGames list={list} sportId={sport.id} />,
    [list],
  );
  return (
    <PageContent
      status={status}
      isEmpty={games.length === 0}
      skeleton={
        <SportTabsSkeleton hasBar>
          <GameListSkeleton />
        </SportTabsSkeleton>
      }
      empty={empty}
      errorTitle={translate("SPORT.ERROR")}
      onRetry={() => list.refresh()}
    >
      <NavigationTabs
        sports={sports}
        selectedSportId={shown?.id}
        onSelected={setSelected}
        renderPage={renderPage}
        underStrip={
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

interface SportProps {
  readonly list: GameListSubscription;
  readonly sportId: number;
}

function SportGames({ list, sportId }: SportProps) {
  const toRows = useCallback(
    (games: readonly ListedGame[]) =>
      groupByCompetition(games.filter(({ sport }) => sport.id === sportId)),
    [sportId],
  );
  return <GameListView list={list} toRows={toRows} />;
}
