import { type ComponentProps, type ReactNode, useMemo } from "react";
import { translate } from "@/core/localization/translate";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { PageContent } from "@/ui_kit/states/PageContent";
import { GameList } from "./GameList";
import { GameListSkeleton } from "./GameListSkeleton";
import { type GameListRow, groupByCompetition, listGames } from "./gameListRows";
import { noGames } from "./noGames";

interface Props extends Pick<ComponentProps<typeof GameList>, "source" | "renderGame"> {
  readonly list: GameListSubscription;
  /** Key for the scroll position, which is restored when a list of this name opens again. */
  readonly name?: string;
  /** Groups the games, by default by competition. */
  readonly toRows?: (games: readonly ListedGame[]) => readonly GameListRow[];
  /** Each card shows its competition. By default, there are no headers then. */
  readonly namesCompetitions?: boolean;
  /** Lets the player choose which market the cards show. */
  readonly hasMarketChoice?: boolean;
  /** Shown above the games, but not above an empty list. */
  readonly header?: ReactNode;
  readonly empty?: ComponentProps<typeof PageContent>["empty"];
}

/** A list of games with its loading, error and empty state. */
export function GameListView(props: Props) {
  const { list, name, namesCompetitions = false, hasMarketChoice, header } = props;
  const { empty = noGames() } = props;
  const { toRows = namesCompetitions ? listGames : groupByCompetition, source, renderGame } = props;
  const status = useNotifier(list, ({ status }) => status);
  const isLocked = useNotifier(list, ({ isStale }) => isStale);
  const games = useNotifier(list, ({ games }) => games);
  const filter = useNotifier(list, ({ headMarketFilter }) => headMarketFilter);
  const rows = useMemo(() => toRows(games), [games, toRows]);
  return (
    <PageContent
      status={status}
      isEmpty={games.length === 0}
      skeleton={<GameListSkeleton />}
      empty={empty}
      errorTitle={translate("SPORT.ERROR")}
      onRetry={() => list.refresh()}
    >
      {header}
      <GameList
        games={list}
        rows={rows}
        name={name}
        headMarketFilter={hasMarketChoice ? filter : undefined}
        status={status}
        isLocked={isLocked}
        showsCompetition={namesCompetitions}
        source={source}
        renderGame={renderGame}
        onRetry={() => list.refresh()}
      />
    </PageContent>
  );
}
